/*
 * Stands for no reward: it absorbs whatever is merged in, and the inherited GetAllData returns
 * nothing.
 */
namespace Game.Data;

/// <summary>The empty reward.</summary>
public sealed class NullData : LootData
{
    public static NullData Null { get; } = new();

    public override bool CanMergeData => true;

    public override bool Add(ILootData other) => true;

    public override ILootData CloneData() => new NullData();
}
