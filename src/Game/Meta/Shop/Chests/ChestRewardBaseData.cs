using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One weighted drop of a chest.</summary>
public abstract class ChestRewardBaseData(EChestReward type, float weight) : IWeightable
{
    public EChestReward RewardType => type;

    public float Weight => weight;

    /// <summary>A new loot, with a newly drawn amount.</summary>
    public abstract LootParams Draw();
}

public sealed class ChestEquipmentRewardData(string id, ERarity rarity, float weight) : ChestRewardBaseData(EChestReward.Equipment, weight)
{
    public string IdEquipment => id;

    public ERarity Rarity => rarity;

    public override LootParams Draw() => new(ELootType.Equipment, new EquipmentData(id, rarity, level: 0));
}

/// <summary>An amount of a resource from <paramref name="min"/> to <paramref name="max"/>, both included.</summary>
public sealed class ChestResourceRewardData(EChestReward type, EResource resource, int min, int max, float weight) : ChestRewardBaseData(type, weight)
{
    public EResource ResourceType => resource;

    public int Min => min;

    public int Max => max;

    public override LootParams Draw() => LootParams.Of(resource, Dice.Range(min, max + 1));
}
