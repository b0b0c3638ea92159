using Game.Data;

namespace Game.Battle;

/// <summary>A turning ring whose bullets fly outwards.</summary>
public static class ExpandingRing
{
    /// <param name="ring">Placed, and not played yet.</param>
    /// <param name="caster">The actor that fires the ring.</param>
    /// <param name="bullet">Size and damage of the bullets.</param>
    /// <param name="shape">Their number, their distance from the centre at the start, their speed, and the ring's degrees a second.</param>
    public static void Release(CirclePatternBulletSpawner ring, ActorBase caster, SkillBullet bullet, (int Amount, float Distance, float Velocity, float Spin) shape)
    {
        ring.SpawnItem(shape.Amount, 1, item =>
        {
            bullet.Arm(item, caster, shape.Velocity);
            item.Position += item.Forward * shape.Distance;
        });
        ring.SetCaster(caster);
        ring.Rotate.Speed = new Stat(shape.Spin);
        ring.Play();
    }
}
