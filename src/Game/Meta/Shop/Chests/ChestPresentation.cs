/*
 * Chains the screens that follow an opened chest, each started when the one before it closes. Show
 * opens the reveal for the kind, PresentHero adds a screen only for a new hero, and ShowLoot ends
 * the chain with the pop-up and a cloud save.
 */
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows what a chest has given: the reveal, a new hero's presentation, and the reward pop-up.</summary>
public static class ChestPresentation
{
    public static void Show(ChestOpening opening)
    {
        UIChestRewardBasePanel reveal = opening.Chest switch
        {
            EChest.Silver => PanelManager.Create<UIChestRewardSilverPanel>(),
            EChest.Golden or EChest.Golden10 => PanelManager.Create<UIChestRewardGoldenPanel>(),
            EChest.Hero => PanelManager.Create<UIChestRewardHeroPanel>(),
            _ => PanelManager.Create<UIChestRewardHero10Panel>(),
        };
        // Subscribed before the reveal gets its loot, so that no closing can be missed.
        reveal.OnClosed += () => PresentHero(opening);
        reveal.SetReward(opening.Chest, opening.Rewards, opening.RewardsRaw);
    }

    private static void PresentHero(ChestOpening opening)
    {
        if (opening.NewHero is { } hero)
            PanelManager.Open<UIChestRewardClaimHeroPanel>(panel => panel.Show(hero)).OnClosed += () => ShowLoot(opening);
        else
            ShowLoot(opening);
    }

    private static void ShowLoot(ChestOpening opening)
    {
        // Works on a copy, because the swap below would otherwise reorder the opening's own list.
        List<LootParams> loot = [.. opening.Rewards];
        int hero = loot.FindIndex(static one => one.Data is HeroData);
        // Puts a hero in the middle: with five rewards and the hero at 0, entries 0 and 2 change
        // places.
        int middle = loot.Count / 2;
        if (hero >= 0)
            (loot[hero], loot[middle]) = (loot[middle], loot[hero]);
        PanelManager.ShowRewards(loot, isLoot: false);
        CloudSaveCheckPoint.Save();
    }
}
