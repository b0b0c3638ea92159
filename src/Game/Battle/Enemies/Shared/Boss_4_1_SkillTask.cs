using Game.Data;

namespace Game.Battle;

/// <summary>Inkbell and others: fires one bullet that chases the target. The bullet's <see cref="SkillBullet.BulletSizeRect"/> gives it its long shape.</summary>
public sealed class Boss_4_1_SkillTask : SkillTaskShotBullet
{
    /// <summary>How sharply it turns; 0 flies straight.</summary>
    public required ValueConfigSearch ChaseRate { get; init; }

    protected override void ReleaseBullet()
    {
        if (GetNearest() is { } target)
            ReleaseBullet(GetAngleToTarget()).Movement.TrackTarget(ChaseRate.For(Caster), target.GetMidTransform());
    }
}
