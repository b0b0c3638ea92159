using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Stormeye: scatters a burst over a band of world angles, wherever the target is. The keys of the band are not bound to the caster.</summary>
public sealed class Enemy9003Skill1Task : RangeShotTask
{
    public required ValueConfigSearch LowerAngle { get; init; }

    public required ValueConfigSearch UpperAngle { get; init; }

    protected override async Task Shot(ShotPoint pos, ITarget target)
    {
        for (int i = 0; i < BulletCount; i++)
        {
            ReleaseBullet(pos, GameUtility.GetRandomAngle(UpperAngle.FloatValue, LowerAngle.FloatValue));
            await WaitBetweenShots();
        }
    }
}
