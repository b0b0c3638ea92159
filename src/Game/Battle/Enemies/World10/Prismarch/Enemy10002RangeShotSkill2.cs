using Game.Data;

namespace Game.Battle;

/// <summary>
/// Prismarch: stacks a column of bullets from the top down. Once it is complete they fly left, one release delay apart and the top one first.
/// Each bullet waits for its own start, so a later cast cannot disturb an earlier column.
/// </summary>
public sealed class Enemy10002RangeShotSkill2 : RangeShotTask
{
    private const float Left = 180;

    /// <summary>The world height of the fire point at the first cast. Every column starts there.</summary>
    private float? yPosition;

    /// <summary>The place in its column of the bullet that is being released.</summary>
    private int index;

    /// <summary>The height between two bullets.</summary>
    public ValueConfigSearch SpaceBullet { get; init; } = new("[{0}]Column_Space");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Require(Pos.Object != null, "needs an object as its fire point");
    }

    protected override async Task Shot(ShotPoint pos, ITarget target)
    {
        SceneObject firePoint = pos.Object!;
        float top = yPosition ??= firePoint.Position.Y;

        for (int i = 0; i < BulletCount; i++)
        {
            index = i;
            firePoint.Position = firePoint.Position with { Y = top - SpaceBullet.For(Caster) * i };
            ReleaseBullet(firePoint, Left);
            firePoint.Position = firePoint.Position with { Y = top };
            await WaitBetweenShots();
        }
    }

    protected override Task DelayRelease(BulletSimpleDamageObject bullet, float delay)
    {
        float untilComplete = (BulletCount - index) * BulletDelayBtwShot.For(Caster);

        return base.DelayRelease(bullet, untilComplete + (index + 1) * delay);
    }
}
