using Game.Data;

namespace Game.Battle;

/// <summary>
/// Sends a turning ring of bullets at the target at each attack event, and plays the animation again for the next ring. If
/// the animation ends before that, so does the step, unless <see cref="AnimationRequireSkillTask.SkillDependencySkill"/> is off.
/// </summary>
public class RangeShotCircleBulletTask : AnimationRequireSkillTask
{
    private const string Idle = "idle";

    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>.</summary>
    public required string CirclePrefab { get; init; }

    /// <summary>The numbers of the bullets. The ring makes them.</summary>
    public SkillBullet Bullet { get; init; } = new();

    public ShotPoint Pos { get; init; }

    public ValueConfigSearch CircleNumberBullet { get; init; } = new("[{0}]CircleNumberBullet");

    /// <summary>The speed of the ring as a whole.</summary>
    public ValueConfigSearch CircleVelocity { get; init; } = new("[{0}]CircleVelocity", 0);

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch CircleRotationSpeed { get; init; } = new("[{0}]CircleRotationSpeed", 0);

    /// <summary>Rings in one run of the step.</summary>
    public ValueConfigSearch CircleNumber { get; init; } = new("[{0}]CircleNumber", 1);

    /// <summary>Seconds from a ring to the animation of the next.</summary>
    public ValueConfigSearch CircleDelay { get; init; } = new("[{0}]CircleDelay", 0);

    /// <summary>Called at each ring.</summary>
    public Action? EventShoot { get; init; }

    /// <summary>Rings released in this run.</summary>
    protected int Current { get; private set; }

    protected override string RequiredEvent => StepAnimation.ATTACK_TRACKING;

    private bool IsSpent => Current >= CircleNumber.IntFor(Caster);

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(CirclePrefab);
    }

    protected override Task Act() => StopWithoutMainActor() ? Task.CompletedTask : base.Act();

    protected override Task Attack()
    {
        Current = 0;
        return RepeatAttack(() => IsSpent, CircleDelay.For(Caster), whenOverEarly: () =>
        {
            if (!SkillDependencySkill)
                Play(Idle, TrackAnimation, isLoop: true);
            return !SkillDependencySkill;
        });
    }

    protected override void OnAttack()
    {
        if (IsSpent)
            return;

        SpawnVFXMuzzle(Pos.On(Caster));
        EventShoot?.Invoke();
        Current++;
        ReleaseCircle();
    }

    /// <summary>One ring.</summary>
    protected virtual void ReleaseCircle()
    {
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(CirclePrefab, Pos.On(Caster));
        ring.SetCaster(Caster);
        ring.Movement.Speed = SkillBullet.SpeedOf(Caster, CircleVelocity.For(Caster));
        ring.SpawnItem(CircleNumberBullet.IntFor(Caster), 1, OnCreate);
        ring.Rotate.Speed = new Stat(CircleRotationSpeed.For(Caster));
        ring.Rotation = GetAngleToTarget(ring.Position);
        ring.Play();
    }

    /// <summary>One bullet of a ring, before the ring is turned to the target.</summary>
    protected virtual void OnCreate(BulletSimpleDamageObject bullet)
    {
        Bullet.Arm(bullet, Caster);
        bullet.Movement.SetDirection(bullet.Object.Up);
        bullet.Play();
    }
}
