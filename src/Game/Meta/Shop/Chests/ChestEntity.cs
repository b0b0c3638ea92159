using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One kind of chest: what opens it and what it can hold.</summary>
public sealed class ChestEntity(EChest type, ResourceData currencyCost, ResourceData keyCost, int timeRewardAd, int maxRewardDay)
{
    /// <summary>Marks a price, cooldown or daily count that does not exist.</summary>
    public const int None = -1;

    public EChest Type => type;

    public ResourceData CurrencyCost => currencyCost;

    public ResourceData KeyCost => keyCost;

    /// <summary>Seconds between two openings for an ad.</summary>
    public int TimeRewardAd => timeRewardAd;

    /// <summary>Openings for an ad in a day.</summary>
    public int MaxRewardDay => maxRewardDay;

    /// <summary>The drops by group, in the order in which the table first names each group.</summary>
    public OrderedDictionary<EChestReward, List<ChestRewardBaseData>> Rewards { get; } = [];

    /// <summary>False when its first row is wrong; the shop leaves it out then.</summary>
    public bool IsSold { get; init; } = true;

    public bool HasGemPrice => currencyCost.Value != None;

    public bool HasKey => keyCost.Resource != EResource.None;

    public bool HasAd => timeRewardAd != None;

    /// <summary>How many chests one press opens.</summary>
    public int NumberOpen => Type == Single ? 1 : 10;

    /// <summary>The kind of the single chest, also for a ten-chest.</summary>
    public EChest Single => Type switch
    {
        EChest.Golden10 => EChest.Golden,
        EChest.Hero10 => EChest.Hero,
        _ => Type,
    };

    public void AddRow(ChestEquipmentRow row)
    {
        Rewards.TryAdd(row.RewardType, []);
        Rewards[row.RewardType].Add(row.CreateReward());
    }

    /// <summary>The content of one chest: a drop of each group, by weight.</summary>
    public List<LootParams> GetReward() => [.. Rewards.Values.Select(static group => Dice.RandomWeighted(group, out _).Draw())];
}
