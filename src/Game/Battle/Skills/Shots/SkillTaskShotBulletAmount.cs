using Game.Data;

namespace Game.Battle;

/// <summary>Fires a symmetric fan in place of the single bullet.</summary>
public class SkillTaskShotBulletAmount : SkillTaskShotBullet
{
    /// <summary>Bullets on each side of the middle one.</summary>
    public ValueConfigSearch AmountBullet { get; init; } = new("[{0}]AmountBullet");

    /// <summary>Degrees between neighbours.</summary>
    public ValueConfigSearch Angle { get; init; } = new("[{0}]Angle");

    protected override void ReleaseBullet()
    {
        if (!TryGetTarget(out _))
        {
            CompleteNow();
            return;
        }

        float aim = GetAngleToTarget();
        int side = AmountBullet.IntFor(Caster);
        for (int k = -side; k <= side; k++)
            ReleaseBullet(aim + k * Angle.For(Caster));
    }
}
