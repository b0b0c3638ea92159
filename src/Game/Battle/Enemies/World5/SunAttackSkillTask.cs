using Game.Data;

namespace Game.Battle;

/// <summary>Releases one expanding ring at once, without an animation.</summary>
public sealed class SunAttackSkillTask : InstantSkillTask
{
    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>.</summary>
    public required string CircleTemplate { get; init; }

    /// <summary>The numbers of the bullets. The ring makes them.</summary>
    public SkillBullet Bullet { get; init; } = new();

    public ValueConfigSearch BulletAmountPerCircular { get; init; } = new("[{0}]BulletAmountPerCircular");

    /// <summary>The distance of the bullets from the centre at the start.</summary>
    public ValueConfigSearch CircleDistance { get; init; } = new("[{0}]CircleDistance");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch RotateSpeedCircle { get; init; } = new("[{0}]RotateSpeedCircle");

    /// <summary>The centre of the ring; null for the object that carries the chain, such as a sun that a boss has placed.</summary>
    public ShotPoint? Pos { get; init; }

    public override void Check(SkillCheck check) => check.Template(CircleTemplate);

    protected override void Apply()
    {
        if (!TryGetTarget(out _))
            return;

        ExpandingRing.Release(
            SkillBullet.Place<CirclePatternBulletSpawner>(CircleTemplate, Pos?.On(Caster) ?? Runner.Position),
            Caster,
            Bullet,
            (BulletAmountPerCircular.IntFor(Caster), CircleDistance.For(Caster), Bullet.BulletVelocity.For(Caster), RotateSpeedCircle.For(Caster)));
    }
}
