namespace Game.Battle;

/// <summary>Fires its burst once round the circle, one bullet after another, beginning to the right.</summary>
public class SpreadShotBulletTask : RangeShotTask
{
    protected override async Task Shot(ShotPoint pos, ITarget target)
    {
        for (int i = 0; i < BulletCount; i++)
        {
            ReleaseBullet(pos, i * 360f / BulletCount);
            await WaitBetweenShots();
        }
    }
}
