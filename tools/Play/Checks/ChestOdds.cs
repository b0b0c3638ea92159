using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Opens many chests for gems and compares what they gave with the table's weights and with the guarantees.</summary>
/// <param name="LargestDeviation">Of any item in a rarity or any resource from its weight, in standard deviations.</param>
/// <param name="Faults">Guarantees that were missed, amounts out of range, and drops that the table does not hold.</param>
public readonly record struct ChestOdds(double LargestDeviation, int Faults)
{
    public static ChestOdds Measure(Host host, EChest kind, int count)
    {
        ChestEntity chest = host.Get<ChestService>().Find(kind)!;
        Dictionary<ChestRewardBaseData, int> drawn = chest.Rewards.Values.SelectMany(static group => group).ToDictionary(static row => row, static _ => 0);
        int faults = 0;
        foreach ((int index, List<LootParams> loot) in Open(host, chest, count).Index())
        {
            if (KeepsGuarantee(chest.Single, index + 1, loot) is { } isKept)
            {
                faults += isKept ? 0 : 1;
                continue;
            }

            List<ChestRewardBaseData> rows = [.. loot.Select(one => drawn.Keys.FirstOrDefault(row => Holds(row, one))).OfType<ChestRewardBaseData>()];
            rows.ForEach(row => drawn[row]++);
            faults += loot.Count == rows.Count && rows.Select(static row => row.RewardType).SequenceEqual(chest.Rewards.Keys) ? 0 : 1;
        }

        return new ChestOdds(chest.Rewards.Values.Max(group => group.Max(row => Deviation(row, group, drawn))), faults);
    }

    private static IEnumerable<List<LootParams>> Open(Host host, ChestEntity chest, int count)
    {
        for (int opened = 0; opened < count; opened += chest.NumberOpen)
        {
            Rewards.Refund(chest.CurrencyCost);
            foreach (List<LootParams> loot in host.Get<ChestService>().OpenWithGems(chest)!.RewardsRaw)
                yield return loot;

            // A bag of a hundred thousand items would only slow the run down.
            DataManager.Save.Inventory.Saves.RemoveAll(static item => !item.IsEquipped);
            DataManager.Save.Inventory.Save();
        }
    }

    /// <summary>Null for a chest to which no guarantee applies.</summary>
    private static bool? KeepsGuarantee(EChest single, int number, List<LootParams> loot) => (single, number) switch
    {
        (EChest.Silver, 1) => loot[0].Data is EquipmentData { IdString: "Kunai", Rarity: ERarity.UnCommon },
        (EChest.Golden, 1) => loot[0].Data is EquipmentData { IdString: "BoneArmor", Rarity: ERarity.UnCommon },
        (EChest.Golden, _) when number % 10 == 0 => loot[0].Data is EquipmentData { Rarity: >= ERarity.Epic },
        (EChest.Hero, _) when number % 50 == 0 => loot[0] is { Data: HeroData } or { Type: ELootType.HeroFragment, Data.ValueLoot: 20 },
        _ => null,
    };

    private static bool Holds(ChestRewardBaseData row, LootParams loot) => (row, loot.Data) switch
    {
        (ChestEquipmentRewardData drop, EquipmentData item) => drop.IdEquipment == item.IdString && drop.Rarity == item.Rarity,
        (ChestResourceRewardData drop, ResourceData resource) => drop.ResourceType == resource.Resource && resource.Value >= drop.Min && resource.Value <= drop.Max,
        _ => false,
    };

    private static double Deviation(ChestRewardBaseData row, List<ChestRewardBaseData> group, Dictionary<ChestRewardBaseData, int> drawn)
    {
        double draws = group.Sum(other => drawn[other]);
        double share = row.Weight / group.Sum(static other => other.Weight);
        return share == 1 ? 0 : Math.Abs(drawn[row] - draws * share) / Math.Sqrt(draws * share * (1 - share));
    }
}
