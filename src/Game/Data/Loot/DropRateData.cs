/*
 * Pairs a loot kind with a rate, and merging adds the other rate to this one.
 */
namespace Game.Data;

/// <summary>How likely a room drops one kind of loot: "Resource;0.5".</summary>
public sealed class DropRateData : LootData
{
    public DropRateData(ELootType type, float rate) => (LootType, Rate) = (type, rate);

    /// <summary>
    /// Fields count from 0 here because no kind precedes them; a rate that cannot be parsed is
    /// reported and becomes 0.
    /// </summary>
    internal DropRateData(LootFields fields) => (LootType, Rate) = (fields.Member<ELootType>(0), fields.NumberOrZero(1));

    public ELootType LootType { get; }

    public float Rate { get; private set; }

    public override bool CanMergeData => true;

    public override bool Add(ILootData other)
    {
        if (other is not DropRateData same)
            return false;

        Rate += same.Rate;
        return true;
    }

    public override ILootData CloneData() => new DropRateData(LootType, Rate);
}
