using Game.Data;

namespace Game.Battle;

/// <summary>Ringback: releases three expanding rings, each with a spin and a speed of its own, and each with its own animation.</summary>
public sealed class Enemy20SkillTask : AnimatedAttackTask
{
    private const int Rings = 3;

    /// <summary>The step completes this many seconds after the last animation has started.</summary>
    private const float LastRingSeconds = 1;

    private int currentCircle;

    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>.</summary>
    public required string CircleTemplate { get; init; }

    /// <summary>Size and damage of the bullets. The ring makes them.</summary>
    public SkillBullet Bullet { get; init; } = new() { BulletVelocity = 0 };

    public ValueConfigSearch BulletAmountPerCircular { get; init; } = new("[{0}]BulletAmountPerCircular");

    /// <summary>The distance of the bullets from the centre at the start.</summary>
    public ValueConfigSearch CircleDistance { get; init; } = new("[{0}]CircleDistance");

    public ValueConfigSearch BulletVelocityCircle1 { get; init; } = new("[{0}]BulletVelocityCircle1");

    public ValueConfigSearch BulletVelocityCircle2 { get; init; } = new("[{0}]BulletVelocityCircle2");

    public ValueConfigSearch BulletVelocityCircle3 { get; init; } = new("[{0}]BulletVelocityCircle3");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch RotateSpeedCircle1 { get; init; } = new("[{0}]RotateSpeedCircle1");

    public ValueConfigSearch RotateSpeedCircle2 { get; init; } = new("[{0}]RotateSpeedCircle2");

    public ValueConfigSearch RotateSpeedCircle3 { get; init; } = new("[{0}]RotateSpeedCircle3");

    /// <summary>Seconds from the first ring to the animation of the second.</summary>
    public ValueConfigSearch TimeDelayCircle2 { get; init; } = new("[{0}]TimeDelayCircle2");

    public ValueConfigSearch TimeDelayCircle3 { get; init; } = new("[{0}]TimeDelayCircle3");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(CircleTemplate);
    }

    protected override async Task Attack()
    {
        currentCircle = 0;
        if (!await StartAnimation().UntilEvent())
            return;

        await Wait(TimeDelayCircle2.For(Caster));
        if (!await StartAnimation().UntilEvent())
            return;

        await Wait(TimeDelayCircle3.For(Caster));
        StartAnimation();
        await Wait(LastRingSeconds);
    }

    protected override void OnAttack()
    {
        if (++currentCircle > Rings)
            return;

        (ValueConfigSearch velocity, ValueConfigSearch spin) = currentCircle switch
        {
            1 => (BulletVelocityCircle1, RotateSpeedCircle1),
            2 => (BulletVelocityCircle2, RotateSpeedCircle2),
            _ => (BulletVelocityCircle3, RotateSpeedCircle3),
        };
        SpawnVFXMuzzle(Caster.GetMidPos());
        ExpandingRing.Release(
            SkillBullet.Place<CirclePatternBulletSpawner>(CircleTemplate, Caster.GetMidPos()),
            Caster,
            Bullet,
            (BulletAmountPerCircular.IntFor(Caster), CircleDistance.For(Caster), velocity.For(Caster), spin.For(Caster)));
    }
}
