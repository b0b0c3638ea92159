/*
 * Runs one cast of a turning beam. Act shows a warning line and a glow, waits for the attack event
 * of the charge animation, then lets HoldPose run beside it during the delay before ReleaseLaser
 * fires. Both paths may take the line away, so they share a Warning, which remembers the angle for
 * the beam. Line and beam turn through the same Follow. What is taken from the pool is registered
 * to go back at the end of the step, even if the cast stops early.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Charges while a warning line turns after the target, then fires a beam from where the line stopped, which keeps turning.</summary>
public sealed class ElderknotBeamTask : SkillTask
{
    public string VFX_Charge { get; init; } = "VFX_Boss10_Skill3_Charge";

    public string AnimCharge { get; init; } = "laser/start";

    public string AnimationReleaseLaser { get; init; } = "laser/loop";

    public string AnimEnd { get; init; } = "laser/end";

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch LaserDmg { get; init; } = new("[{0}]Laser_Dmg");

    /// <summary>Degrees a second, for the line and the beam.</summary>
    public ValueConfigSearch LaserMoveSpeed { get; init; } = new("[{0}]Laser_MoveSpeed");

    /// <summary>
    /// Seconds for which the beam is out, and for which the step waits after firing.
    /// </summary>
    public ValueConfigSearch LaserDuration { get; init; } = new("[{0}]Laser_Duration");

    /// <summary>Seconds from the charge's attack event to the beam.</summary>
    public ValueConfigSearch DelayBeforeRealShot { get; init; } = new("[{0}]Laser_Delay");

    /// <summary>Plays while the beam is out.</summary>
    public Feedback? Feedback { get; init; }

    public string LaserTemplate { get; init; } = BossObjects.Beam;

    public string LaserProjectileTemplate { get; init; } = BossObjects.Line;

    public ShotPoint PosLaser { get; init; }

    public override void Check(SkillCheck check)
    {
        // Act waits for this event before it fires, so the charge animation must contain it.
        check.Animation(AnimCharge, StepAnimation.ATTACK_TRACKING);
        check.Animation(AnimationReleaseLaser);
        check.Animation(AnimEnd);
        check.Template(VFX_Charge);
        check.Template(LaserTemplate);
        check.Template(LaserProjectileTemplate);
    }

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        // Read once, so line, glow and beam share one origin even if the animation moves the body
        // part afterwards.
        Vector2 origin = PosLaser.On(Caster);
        Warning warning = new(ReturnAtStepEnd(ShowLine(origin, target)));
        Ref<EffectAbstract> glow = ReturnAtStepEnd(GameObjectSpawner.Get<EffectAbstract>(VFX_Charge).Active(origin));
        StepAnimation charge = Play(AnimCharge);

        Mover.ClearBoostVelocity();
        Caster.PlaySound("Boss/BeamCharge");

        // False means that the event did not come, so the cast ends here without a beam.
        if (!await charge.UntilEvent())
            return;

        glow.Value?.Object.SetActive(false);
        // Not awaited, because the rest of the charge animation and the delay run at the same time
        // and either may end first.
        Run(HoldPose(charge, warning));

        // The sound covers the delay as well as the beam, and using ends it even when a wait is
        // cancelled.
        using (Caster.LoopSound("Boss/Beam"))
        {
            await Wait(DelayBeforeRealShot.For(Caster));
            // Remove runs before the call, so the line is gone before the beam appears. If the
            // animation ended 0.5 seconds after the event with the line at 70 degrees, and the
            // delay is 0.8, the beam still starts at 70.
            await ReleaseLaser(origin, warning.Remove());
        }

        Play(AnimEnd, isLoop: true);
        Caster.PlaySound("Boss/BeamEnd");
    }

    private LineSimpleControl ShowLine(Vector2 origin, ITarget target)
    {
        LineSimpleControl line = SkillBullet.Place<LineSimpleControl>(LaserProjectileTemplate, origin, GetAngleToTarget(origin));

        line.SetPos(1, target.GetMidPos());
        line.Object.SetActive(true);
        Follow(line, target);
        return line;
    }

    private async Task HoldPose(StepAnimation charge, Warning warning)
    {
        await charge.UntilOver();
        Play(AnimationReleaseLaser, isLoop: true);
        warning.Remove();
    }

    private async Task ReleaseLaser(Vector2 origin, float angle)
    {
        // The target is looked up again because it may have gone during the delay. Without one no
        // beam is fired, and Act goes on to the end animation.
        if (!TryGetTarget(out ITarget? target))
            return;

        LaserObject laser = SkillBullet.Place<LaserObject>(LaserTemplate, origin);
        float seconds = LaserDuration.For(Caster);

        laser.SetCaster(Caster);
        laser.Play(angle, SkillBullet.DamageOf(Caster, LaserDmg.For(Caster)), seconds);
        ReturnAtStepEnd(laser);
        Follow(laser, target);
        Feedback?.Play();
        AtStepEnd(() => Feedback?.Stop());
        // Keeps the step open for the life of the beam, since the end of the step takes the beam
        // back and stops the feedback.
        await Wait(seconds);
    }

    /// <summary>
    /// Sets speed and target on every use, as the object comes from a pool. It hands over the
    /// transform and not a position, so the turning follows a target that moves.
    /// </summary>
    private void Follow(Component turned, ITarget target)
    {
        LaserTracking tracking = turned.Get<LaserTracking>();

        tracking.SetRotation(new Stat(LaserMoveSpeed.For(Caster)));
        tracking.SetTarget(target.GetMidTransform());
    }

    /// <summary>The warning line of one cast, which keeps its last angle after the line has gone back to the pool.</summary>
    private sealed class Warning(Ref<LineSimpleControl> line)
    {
        /// <summary>
        /// Needs a line that is still out, so the warning is made as soon as the line is shown.
        /// </summary>
        private float angle = line.Value!.Rotation;

        public float Remove()
        {
            // The first call stores the angle and hides the line. A later call finds no line and
            // returns the stored angle.
            if (line.Value is { } shown)
            {
                angle = shown.Rotation;
                shown.Object.SetActive(false);
            }

            return angle;
        }
    }
}
