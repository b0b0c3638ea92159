using Game.Data;

namespace Game.Meta;

/// <summary>The result of one press, which is credited already.</summary>
/// <param name="Chest">The kind that was opened.</param>
/// <param name="RewardsRaw">The loot of each chest, in the order of opening.</param>
public sealed record ChestOpening(EChest Chest, List<List<LootParams>> RewardsRaw)
{
    /// <summary>The loot of all chests, merged.</summary>
    public List<LootParams> Rewards { get; } = LootHelper.Merge(RewardsRaw.SelectMany(static loot => loot));

    /// <summary>A hero that the player did not have before.</summary>
    public EHero? NewHero => Rewards.Select(static loot => loot.Data).OfType<HeroData>().FirstOrDefault()?.HeroType;
}
