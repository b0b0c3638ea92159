namespace Game.Battle;

/// <summary>Chimeback and others: releases a figure of bullets around the middle of the caster.</summary>
public class Enemy23SkillTask : Enemy19SkillTask
{
    /// <summary>The address of a template with a <see cref="PatternBulletHellBase"/>.</summary>
    public required string PatternTemplate { get; init; }

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(PatternTemplate);
    }

    protected override void ReleaseBullet() => Bullet.ReleasePattern(Caster, PatternTemplate, Caster.GetMidPos());
}
