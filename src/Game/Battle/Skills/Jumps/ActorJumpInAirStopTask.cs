using System.Numerics;

namespace Game.Battle;

/// <summary>Jumps straight up at the event of the jump animation, then hangs in the air until the cast ends.</summary>
public sealed class ActorJumpInAirStopTask : SkillTask
{
    public required float JumpForce { get; init; }

    /// <summary>Seconds from the launch to the stop.</summary>
    public float TimeJump { get; init; } = 0.3f;

    protected override async Task Act()
    {
        ActorBase caster = Caster;
        MoveHandler mover = Mover;
        Animator.SetJump(0);
        ClipEntry start = Animator.Anim?.Current(0) ?? throw GiveUp("needs a jump animation");
        if (!await Watch(start).UntilEvent(StepAnimation.JumpEvent))
            return;

        try
        {
            mover.Jump(JumpForce == 0 ? Vector2.Zero : Vector2.UnitY, JumpForce);
            await Wait(TimeJump);
        }
        finally
        {
            mover.ClearBoostVelocity();
        }

        mover.Stop(isUseAnimIdle: false);
        caster.SkillWork.SetLock(caster.Locks.Body, true);
        AtCastEnd(() => caster.SkillWork.SetLock(caster.Locks.Body, false));
    }
}
