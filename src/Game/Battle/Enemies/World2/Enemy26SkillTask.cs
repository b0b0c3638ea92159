using Game.Data;

namespace Game.Battle;

/// <summary>Prickle: two bullets at once: one at the target, one at an angle to it.</summary>
public sealed class Enemy26SkillTask : SkillTaskShotBullet
{
    public ValueConfigSearch Bullet2Angle { get; init; } = new("[{0}]Bullet2Angle");

    protected override void ReleaseBullet()
    {
        if (!TryGetTarget(out _))
            return;

        float aim = GetAngleToTarget();
        ReleaseBullet(aim);
        ReleaseBullet(aim + Bullet2Angle.For(Caster));
    }
}
