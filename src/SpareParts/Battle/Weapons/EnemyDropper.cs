using System.Numerics;

namespace Game.Battle;

/// <summary>Lets its projectiles go in the direction of the trigger at speed 1. Its interval counts from the trigger.</summary>
public sealed class EnemyDropper : EnemyWeapon
{
    protected override bool Blocks => false;

    protected override (Vector2 Facing, float Velocity) Aim(ShootPatternBase pattern, EnemyAttack attack) => (attack.Facing, 1);
}
