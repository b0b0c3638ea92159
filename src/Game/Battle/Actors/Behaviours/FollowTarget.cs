using System.Numerics;

namespace Game.Battle;

/// <summary>Hovers behind another actor and faces the way that actor faces.</summary>
public sealed class FollowTarget : CharacterBehaviour
{
    private const float TurnPause = 0.1f;

    private ActorBase? target;
    private double lastTurn = double.NegativeInfinity;

    /// <summary>The position relative to a target that faces right; mirrored for one that faces left.</summary>
    public Vector2 Offset { get; init; } = new(-2, 2.5f);

    public required ECharacterType TargetType { get; init; }

    public float FollowSpeed { get; init; } = 0.3f;

    public override void OnActive(ActorBase actor)
    {
        if (!Active)
            Messenger.AddListener(EventKey.ChangePlayer, OnChangePlayer);
        Active = true;
    }

    public override void OnDeactivate(ActorBase actor)
    {
        if (Active)
            Messenger.RemoveListener(EventKey.ChangePlayer, OnChangePlayer);
        base.OnDeactivate(actor);
    }

    public override void OnDestroy(ActorBase actor) => OnDeactivate(actor);

    public override void OnUpdate(ActorBase actor)
    {
        if (!Active || (target ??= Actors.FindFirst(TargetType, static found => found.IsActivated)) is not { } leader)
            return;

        Vector2 offset = leader.GetLookDirection().X < 0 ? Offset with { X = -Offset.X } : Offset;
        actor.MoveHandler?.MoveToPosition(leader.Position + offset, FollowSpeed);

        int facing = leader.GetFacingDirection();
        if (Clock.Now - lastTurn < TurnPause || actor.GetFacingDirection() == facing || actor is not Character character)
            return;

        lastTurn = Clock.Now;
        character.SetLookDirection(0, 0);
        character.SetFacing(facing);
        character.SetLookDirection(facing, 0);
    }

    private void OnChangePlayer(ActorBase player) => target = player;
}
