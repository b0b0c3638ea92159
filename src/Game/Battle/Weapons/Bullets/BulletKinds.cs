namespace Game.Battle;

// Their templates and values make them what they are.

/// <summary>The plain bullet.</summary>
public class SmallBullet : BulletBase;

public class ExplodeBullet : SmallBullet;

public sealed class SharkGunBullet : ExplodeBullet;

public sealed class ExplosiveBullet : BulletBase;

public sealed class BulletBoomerang : BulletBase;
