using Game.Data;

namespace Game.Battle;

/// <summary>Prismarch: gives each bullet an escort: a turning ring of small bullets that flies along, and flies on without it.</summary>
public sealed class Enemy10002RangeShot : RangeShotTask
{
    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>.</summary>
    public required string MiniBulletPatternTemplate { get; init; }

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch MiniBulletRotateSpeed { get; init; } = new("[{0}]Escort_RotateSpeed");

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch MiniBulletDmg { get; init; } = new("[{0}]Escort_Dmg");

    public ValueConfigSearch MiniBulletSize { get; init; } = new("[{0}]Escort_Size");

    public ValueConfigSearch MiniBulletNumber { get; init; } = new("[{0}]Escort_Number");

    /// <summary>The radius of the ring.</summary>
    public ValueConfigSearch MiniBulletDistance { get; init; } = new("[{0}]Escort_Distance");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(MiniBulletPatternTemplate);
        check.TurningSpeed(MiniBulletRotateSpeed);
    }

    protected override BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle)
    {
        BulletSimpleDamageObject bullet = base.ReleaseBullet(pos, angle);
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(MiniBulletPatternTemplate, pos.On(Caster));

        ring.SetCaster(Caster);
        ring.SpawnItem(MiniBulletNumber.IntFor(Caster), MiniBulletSize.For(Caster), Arm);
        ring.Rotate.Speed = new Stat(MiniBulletRotateSpeed.For(Caster));
        ring.Rotation = angle;

        // One shared stat, so that whatever slows the bullet slows its escort alike.
        ring.Movement.Speed = bullet.Movement.Speed;
        ring.Play();
        return bullet;
    }

    private void Arm(BulletSimpleDamageObject mini)
    {
        mini.SetCaster(Caster);
        mini.SetMaxHit(1);
        mini.SetMaxHitToTarget(1);
        mini.Position += mini.Forward * MiniBulletDistance.For(Caster);
        mini.DmgStat = SkillBullet.DamageOf(Caster, MiniBulletDmg.For(Caster));
    }
}
