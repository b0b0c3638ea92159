using System.Numerics;

namespace Game.Battle;

/// <summary>Walks a little, rests, and walks again to a random side.</summary>
public sealed class ActorRandomMoveState : BaseState
{
    private float walked;
    private float rested;
    private Vector2 direction;

    /// <summary>Looped while the actor is in the air; empty for none.</summary>
    public string FallAnim { get; init; } = "";

    public float TimeRandomMove { get; init; } = 2;

    public float TimeRestWhenReach { get; init; } = 0.3f;

    public bool IsFinishedRandomMove { get; private set; }

    public override void Enter()
    {
        base.Enter();
        (walked, rested, IsFinishedRandomMove) = (0, 0, true);
    }

    public override void Execute()
    {
        if (!Mover.IsGrounded)
            Fall();
        else if (IsFinishedRandomMove)
            Rest();
        else
            Walk();
    }

    private void Walk()
    {
        walked += GameTime.Delta;
        if (walked >= TimeRandomMove)
            (walked, IsFinishedRandomMove) = (0, true);
        Mover.Move(direction);
    }

    private void Rest()
    {
        Mover.Stop();
        rested += GameTime.Delta;
        if (rested >= TimeRestWhenReach)
            BeginWalk();
    }

    private void Fall()
    {
        Mover.Stop();
        if (FallAnim != "" && Character.AnimationHandler is { } animation && animation.Anim?.Current(0)?.Name != FallAnim)
            animation.SetAnimation(FallAnim, isLoop: true);
        BeginWalk();
    }

    private void BeginWalk() => (rested, IsFinishedRandomMove, direction) = (0, false, Steering.RandomSide());
}
