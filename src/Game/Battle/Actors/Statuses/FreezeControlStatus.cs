using System.Numerics;

namespace Game.Battle;

/// <summary>Frozen stiff until the first hit of a weapon breaks the ice.</summary>
public sealed class FreezeControlStatus : BaseStatus
{
    private bool isFrozen;

    public override void Init(ActorBase source, ActorBase target)
    {
        base.Init(source, target);
        Listen(EventKey.AttackEventByWeapon, OnHit);
        SetFrozen(true);
    }

    protected override void Release() => SetFrozen(false);

    private void OnHit(ActorBase? attacker, ActorBase defender)
    {
        if (defender == Target)
            Release();
    }

    private void SetFrozen(bool frozen)
    {
        if (isFrozen == frozen || Target is not { } target)
            return;

        isFrozen = frozen;
        target.MoveHandler?.Locked = frozen;
        target.AttackHandler?.IsActive = !frozen;
        target.GetBody().Velocity = Vector2.Zero;
        target.GetBody().Kind = frozen ? BodyKind.Kinematic : BodyKind.Dynamic;
        if (target is PlayerController)
            Messenger.Broadcast(frozen ? EventKey.DisableControl : EventKey.EnableControl);
        Messenger.Broadcast(EventKey.FreezeTime, frozen);
    }
}
