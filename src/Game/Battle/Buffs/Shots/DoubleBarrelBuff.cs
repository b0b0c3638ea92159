namespace Game.Battle;

/// <summary>Fires several parallel bullets instead of one.</summary>
public sealed class DoubleBarrelBuff : PatternBuff
{
    private const float BarrelSpacing = 0.5f;

    protected override void Change(Spread_ShootPattern pattern) => (pattern.BulletPerEmitter, pattern.EmitOffset) = (Count, BarrelSpacing);
}
