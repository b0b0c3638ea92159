namespace Game.Data;

/// <summary>Operations over lists of rewards. They work on copies: the rewards of a table are shared by all.</summary>
public static class LootHelper
{
    public static List<LootParams> Clone(IEnumerable<LootParams> loots) => [.. loots.Select(loot => loot.Clone())];

    /// <summary>
    /// The concrete rewards: scaled, drawn, summed, with the bonus of the battle pass. Credits nothing; that is
    /// <see cref="Rewards"/>. A reward that cannot be expanded, or whose amount is negative or not finite, is logged and left out.
    /// </summary>
    public static List<LootParams> Refactor(IEnumerable<LootParams> loots, float multiplier = 1, bool withBonus = true)
    {
        List<LootParams> concrete = Merge(loots.SelectMany(loot => TryExpand(loot, multiplier)));
        return withBonus ? ApplyServicePremiumBattlePass(concrete) : concrete;
    }

    /// <summary>The concrete rewards that one stands for, with all random parts drawn.</summary>
    public static List<LootParams> Expand(LootParams loot) => loot.Clone().Data?.GetAllData() ?? [];

    /// <summary>Like rewards become one, in the order of first appearance; each item of equipment stays on its own.</summary>
    public static List<LootParams> Merge(IEnumerable<LootParams> loots) =>
        Merge(loots, static data => data.CanMergeData);

    /// <summary>As <see cref="Merge(IEnumerable{LootParams})"/>, and identical items are counted together.</summary>
    public static List<LootParams> MergeWithEquipment(IEnumerable<LootParams> loots) =>
        Merge(loots, static data => data.CanMergeData || data is EquipmentData);

    /// <summary>Adds the premium pass's bonus to equipment fragments and hero stones. Changes the rewards in place.</summary>
    public static List<LootParams> ApplyServicePremiumBattlePass(List<LootParams> loots)
    {
        if (DataManager.Features.BattlePass is not { } pass)
            return loots;

        foreach (LootParams loot in loots)
            if (loot.Data is ResourceData { IsEquipmentFragment: true } fragments)
                fragments.Multiply(1 + pass.GetExtraFragmentDrop);
            else if (loot.Data is ResourceData { IsHeroStone: true } stones)
                stones.Multiply(1 + pass.GetExtraStoneDrop);
        return loots;
    }

    private static List<LootParams> TryExpand(LootParams loot, float multiplier)
    {
        try
        {
            LootParams scaled = loot.Clone();
            scaled.Multiply(multiplier);
            if (scaled.Data is { ValueLoot: var amount } && (amount < 0 || !double.IsFinite(amount)))
                throw new FormatException("the amount is negative or not finite");
            return Expand(scaled);
        }
        catch (Exception error)
        {
            Logger.LogError($"A reward was not given: {loot} ({error.Message})");
            return [];
        }
    }

    private static List<LootParams> Merge(IEnumerable<LootParams> loots, Func<ILootData, bool> canMerge)
    {
        List<LootParams> merged = [];
        foreach (LootParams loot in Clone(loots))
            if (loot.Data == null || !merged.Any(other => IsTakenIn(other, loot)))
                merged.Add(loot);
        return merged;

        bool IsTakenIn(LootParams into, LootParams loot) =>
            into.Type == loot.Type && into.Data is { } data && canMerge(data) && data.Add(loot.Data!);
    }
}
