namespace Game.Battle;

/// <summary>Lobs one bullet onto the target's feet and completes. The bullet's velocity row is its factor of gravity.</summary>
public class RangeThrowBulletTask : RangeShotTask
{
    protected override void ReleaseBullet(ShotPoint pos)
    {
        if (GetNearest() is { } target)
            Bullet.Throw(Caster, pos.On(Caster), target.GetPosition());
        CompleteNow();
    }
}
