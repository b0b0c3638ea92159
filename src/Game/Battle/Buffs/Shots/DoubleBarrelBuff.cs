namespace Game.Battle;

/// <summary>Bullets leave side by side.</summary>
public sealed class DoubleBarrelBuff : PatternBuff
{
    private const float BarrelSpacing = 0.5f;

    protected override void Change(Spread_ShootPattern pattern) => (pattern.BulletPerEmitter, pattern.EmitOffset) = (Count, BarrelSpacing);
}
