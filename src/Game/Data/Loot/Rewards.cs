namespace Game.Data;

/// <summary>
/// The only way to credit the player. Everything happens inside the call, so the rewards are written together with
/// whatever else the caller changes in the same frame, such as a payment or a "claimed" flag.
/// </summary>
public static class Rewards
{
    /// <summary>
    /// Draws what is random, credits it and puts equipment boxes into the save. A reward that cannot be given is logged
    /// and does not affect the others.
    /// </summary>
    /// <param name="loots">Not modified; the rewards of a table can be passed as they are.</param>
    /// <param name="multiplier">Scales all amounts.</param>
    /// <param name="withBonus">False leaves out the battle pass bonus: for refunds, and for lists that include it already.</param>
    /// <returns>Exactly what was credited, boxes last. Pass it to the reward pop-up with crediting off.</returns>
    public static List<LootParams> Grant(IEnumerable<LootParams> loots, float multiplier = 1, bool withBonus = true)
    {
        List<LootParams> concrete = LootHelper.Refactor(loots, multiplier, withBonus);
        return LootHelper.Merge([.. concrete.OrderBy(static loot => loot.Data!.PriorityLoot).SelectMany(Credit)]);
    }

    /// <inheritdoc cref="Grant(IEnumerable{LootParams}, float, bool)"/>
    public static List<LootParams> Grant(LootParams loot) => Grant([loot]);

    /// <summary>Gives back a price that was paid with <see cref="ResourcesSave.TryPay(IEnumerable{ResourceData})"/>.</summary>
    public static List<LootParams> Refund(params IEnumerable<ResourceData> costs) => Grant(costs.Select(LootParams.Of), withBonus: false);

    private static List<LootParams> Credit(LootParams loot)
    {
        try
        {
            // Expanded again, because an earlier entry of the same list may have unlocked this hero.
            if (loot.Data is HeroData)
                loot = LootHelper.Expand(loot)[0];
            if (loot.Data is ResourceData resource)
                resource.Value = Math.Min(resource.Value, DataManager.Save.Resources.RoomFor(resource.Resource));
            if (loot.Data!.ValueLoot <= 0 && loot.Data is not SkillTreeLootData)
                return [];

            loot.Data.Loot();
            return [loot];
        }
        catch (Exception error)
        {
            Logger.LogError($"A reward was not given: {loot} ({error.Message})");
            return [];
        }
    }
}
