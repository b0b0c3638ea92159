using Game.Data;

namespace Game.Meta;

/// <summary>A row of the table with one drop. The first row of a chest also holds its prices and its ad rules.</summary>
public sealed class ChestEquipmentRow
{
    /// <summary>A text that names no chest continues the chest of the row above.</summary>
    public string Chest { get; init; } = "";

    [Within(-1)]
    public int RewardAdTime { get; init; }

    public int RewardAdMaxDay { get; init; }

    public int Gem { get; init; }

    public string Key { get; init; } = "";

    public EChestReward RewardType { get; init; }

    /// <summary>The text id of an item, or the name of a resource.</summary>
    public string Id { get; init; } = "";

    public string Rarity { get; init; } = "";

    [Within(1)]
    public int Min { get; init; }

    [Within(1)]
    public int Max { get; init; }

    public float Weight { get; init; }

    public ChestRewardBaseData CreateReward() => RewardType == EChestReward.Equipment
        ? new ChestEquipmentRewardData(Id, EnumText.Parse<ERarity>(Rarity), Weight)
        : new ChestResourceRewardData(RewardType, EnumText.Parse<EResource>(Id), Min, Max, Weight);
}
