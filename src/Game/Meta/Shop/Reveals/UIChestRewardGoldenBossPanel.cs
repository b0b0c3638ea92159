using Game.Data;

namespace Game.Meta;

/// <summary>A strip for each row of the chest: two of equipment fragments, then hero stones.</summary>
public sealed class UIChestRewardGoldenBossPanel() : UIChestRewardBossPanel("BossChestGold")
{
    private const int FragmentStrips = 2;

    protected override IEnumerable<RevealTarget> GetTargets() => RewardsRaw
        .SelectMany(static row => row.Take(1))
        .Where(HasStrip)
        .OrderByDescending(static loot => ((ResourceData)loot.Data!).Resource)
        .Select(static (loot, line) => new RevealTarget(loot, line < FragmentStrips ? RevealStrips.LootEquipmentFragment() : RevealStrips.LootHeroStoneFragment()));

    protected override ResourceData GetOtherSideData() => OrGems(TotalOfFragments());
}
