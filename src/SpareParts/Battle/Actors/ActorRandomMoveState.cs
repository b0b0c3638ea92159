using System.Numerics;

namespace Game.Battle;

/// <summary>Walks a little, rests, and walks again to a random side.</summary>
public sealed class ActorRandomMoveState : BaseState
{
    private float timeCtrRandomMove;
    private float timeCtrRestWhenReach;
    private Vector2 targetRandomDirectionMove;

    /// <summary>Looped while the actor is in the air; empty for none.</summary>
    public string FallAnim { get; init; } = "";

    public float TimeRandomMove { get; init; } = 2;

    public float TimeRestWhenReach { get; init; } = 0.3f;

    public bool IsFinishedRandomMove { get; private set; }

    public override void Enter()
    {
        base.Enter();
        (timeCtrRandomMove, timeCtrRestWhenReach, IsFinishedRandomMove) = (0, 0, true);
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
        timeCtrRandomMove += GameTime.Delta;
        if (timeCtrRandomMove >= TimeRandomMove)
            (timeCtrRandomMove, IsFinishedRandomMove) = (0, true);
        Mover.Move(targetRandomDirectionMove);
    }

    private void Rest()
    {
        Mover.Stop();
        timeCtrRestWhenReach += GameTime.Delta;
        if (timeCtrRestWhenReach >= TimeRestWhenReach)
            BeginWalk();
    }

    private void Fall()
    {
        Mover.Stop();
        if (FallAnim != "" && Character.AnimationHandler is { } animation && animation.Anim?.Current(0)?.Name != FallAnim)
            animation.SetAnimation(FallAnim, isLoop: true);
        BeginWalk();
    }

    private void BeginWalk() => (timeCtrRestWhenReach, IsFinishedRandomMove, targetRandomDirectionMove) = (0, false, Steering.RandomSide());
}
