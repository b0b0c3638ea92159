using Game.Data;

namespace Game.Battle;

/// <summary>Koilossus: a fan at the target: one bullet straight at it, then a pair to either side for each of the step's bullets.</summary>
public sealed class BW_Skill1 : RangeShotTask
{
    private readonly ValueConfigSearch angleOffsetCf = new("[{0}]Fan_Angle");

    protected override void ReleaseBullet(ShotPoint pos)
    {
        float aim = GetAngleToTarget(pos.On(Caster));
        ReleaseBullet(pos, aim);
        for (int pair = 1; pair <= BulletNumber.IntFor(Caster); pair++)
        {
            ReleaseBullet(pos, aim + pair * angleOffsetCf.For(Caster));
            ReleaseBullet(pos, aim - pair * angleOffsetCf.For(Caster));
        }
    }
}
