using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One weighted drop. The first row of a chest also holds its prices and its ad rules.</summary>
public sealed class ChestRow : IWeightable
{
    /// <summary>A text that names no chest continues the chest of the row above.</summary>
    public string Chest { get; init; } = "";

    public int RewardAdTime { get; init; }

    public int RewardAdMaxDay { get; init; }

    public int Gem { get; init; }

    public string Key { get; init; } = "";

    public EChestReward RewardType { get; init; }

    /// <summary>The text id of an item, or the name of a resource.</summary>
    public string Id { get; init; } = "";

    public string Rarity { get; init; } = "";

    [Amount]
    public int Min { get; init; }

    public int Max { get; init; }

    [Amount]
    public float Weight { get; init; }

    /// <summary>A new loot, with a newly drawn amount.</summary>
    public LootParams Draw() => RewardType == EChestReward.Equipment
        ? new LootParams(ELootType.Equipment, new EquipmentData(Id, EnumText.Parse<ERarity>(Rarity), level: 0))
        : LootParams.Of(EnumText.Parse<EResource>(Id), Dice.Range(Min, Max + 1));
}
