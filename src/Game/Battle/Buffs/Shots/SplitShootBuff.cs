using Game.Data;

namespace Game.Battle;

/// <summary>Adds bullets to the fan of a shot. A gun that has a fan already fits all its bullets into the same width.</summary>
public sealed class SplitShootBuff : PatternBuff
{
    /// <summary>Degrees between the bullets of a gun without a fan of its own.</summary>
    public ValueConfigSearch Spread { get; init; } = new("Buff_SplitShoot_Spread", 12);

    protected override void Change(Spread_ShootPattern pattern)
    {
        int added = (int)GetValue(StatKey.Number);

        pattern.BulletCount = pattern.OwnBulletCount + added;
        pattern.SpreadAngle = Spread.FloatValue * added / Math.Max(pattern.BulletCount - 1, 1);
        pattern.Rotation = -Spread.FloatValue;
    }
}
