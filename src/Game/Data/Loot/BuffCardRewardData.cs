namespace Game.Data;

/// <summary>A pick among cards; the battle offers it, so crediting does nothing.</summary>
public sealed class BuffCardRewardData : LootData
{
    public override bool CanMergeData => true;

    public override bool Add(ILootData other) => true;

    public override ILootData CloneData() => new BuffCardRewardData();
}
