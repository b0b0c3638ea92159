/*
 * Two bullet types that inherit all their behaviour from BulletBase unchanged.
 */
namespace Game.Battle;

public sealed class ExplosiveBullet : BulletBase;

public sealed class BulletBoomerang : BulletBase;
