using Game.Data;

namespace Game.Meta;

/// <summary>The first find decides whether strips and counter show equipment fragments or hero stones.</summary>
public sealed class UIChestRewardSilverBossPanel() : UIChestRewardBossPanel("BossChestSilver")
{
    private bool HoldsFragments => Rewards.FirstOrDefault(HasStrip)?.Data is ResourceData { IsEquipmentFragment: true };

    protected override IEnumerable<RevealTarget> GetTargets()
    {
        List<Sprite> strip = HoldsFragments ? RevealStrips.LootEquipmentFragment() : RevealStrips.LootHeroStoneFragment();
        return Rewards.Where(HasStrip).Select(loot => new RevealTarget(loot, strip));
    }

    protected override ResourceData GetOtherSideData() => OrGems(HoldsFragments ? TotalOfFragments() : TotalOfStones());
}
