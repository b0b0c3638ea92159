using System.Numerics;

namespace Game.Battle;

/// <summary>One of the places from which a pattern fires bullets.</summary>
public sealed class ProjectileEmitter
{
    public Vector2 Position { get; set; }

    public Vector2 Direction { get; set; }

    public float Power { get; set; } = 1;

    /// <param name="offset">Units by which the bullet starts to the left of the emitter, relative to the direction of flight.</param>
    /// <param name="delay">Seconds before the bullet starts to move.</param>
    public void Shoot(ShootPatternBase pattern, WeaponBase weapon, BulletBase bullet, SceneObject? target, float velocity, float size, float offset, float delay)
    {
        if (pattern.GetStat(EPatternStat.Gravity) is not 0 and float gravity)
            bullet.Find<Body>()?.GravityFactor = gravity;

        bullet.Velocity = velocity;
        bullet.Size = size;
        Vector2 side = new(-Direction.Y, Direction.X);
        bullet.SetUp(weapon, Position + side * offset, Direction * Power, 0, target, delay);
    }
}
