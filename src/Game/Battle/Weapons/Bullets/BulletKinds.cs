namespace Game.Battle;

// Bullets that differ only by their templates and values.

/// <summary>The default bullet.</summary>
public class SmallBullet : BulletBase;

public class ExplodeBullet : SmallBullet;

public sealed class SharkGunBullet : ExplodeBullet;
