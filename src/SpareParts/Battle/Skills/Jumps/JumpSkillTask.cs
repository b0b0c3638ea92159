using System.Numerics;

namespace Game.Battle;

/// <summary>Jumps straight up at the event of its start animation, shows each phase of the jump, and completes on landing.</summary>
public sealed class JumpSkillTask : SkillTask
{
    private const int StartPhase = 0;
    private const int RisingPhase = 1;
    private const int FallingPhase = 3;

    /// <summary>A jump that has not left the ground after this many seconds is over.</summary>
    private const float TakeOffTimeout = 0.5f;

    private int phase;

    public required float JumpForce { get; init; }

    /// <summary>The animation that the caster's animation handler plays for the start of a jump.</summary>
    public string StartJump { get; init; } = "jump/start";

    /// <summary>Played on landing.</summary>
    public Feedback? Feedback { get; init; }

    public override void Check(SkillCheck check) => check.Animation(StartJump, StepAnimation.JumpEvent);

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        Animator.SetJump(phase = StartPhase);
        if (Animator.Anim?.Current(0) is not { } start || start.Name != StartJump)
            throw GiveUp($"needs a jump that starts with \"{StartJump}\"");
        if (!await Watch(start).UntilEvent(StepAnimation.JumpEvent))
            return;

        mover.OnLoopJump += ShowRising;
        mover.OnStartFallJump += ShowFalling;
        try
        {
            mover.Jump(Vector2.UnitY, JumpForce);
            await Until(() => !IsOnGround, atMost: TakeOffTimeout);
            await Until(() => IsOnGround);
            Feedback?.Play();
        }
        finally
        {
            mover.OnLoopJump -= ShowRising;
            mover.OnStartFallJump -= ShowFalling;
            mover.ClearBoostVelocity();
            Animator.SetIdle();
        }
    }

    private void ShowRising() => Show(RisingPhase);

    private void ShowFalling() => Show(FallingPhase);

    /// <summary>The move handler reports a phase in every step of it; its animation starts once.</summary>
    private void Show(int next)
    {
        if (next > phase)
            Animator.SetJump(phase = next);
    }
}
