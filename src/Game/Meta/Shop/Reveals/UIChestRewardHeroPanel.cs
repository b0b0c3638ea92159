using Game.Data;

namespace Game.Meta;

/// <summary>A strip of hero fragments stops on those that were found, or on the hero.</summary>
public class UIChestRewardHeroPanel : UIChestRewardBasePanel
{
    protected override IEnumerable<RevealTarget> GetTargets()
    {
        List<Sprite> strip = RevealStrips.HeroFragments(Rewards);
        return RewardsRaw
            .SelectMany(static chest => chest.Where(static loot => loot.Type is ELootType.HeroFragment or ELootType.Hero).Take(1))
            .Select(loot => new RevealTarget(loot, strip));
    }

    protected override ResourceData GetOtherSideData() => TotalOfStones();
}
