/*
 * Puts a player halfway through a day of quests and into the second world, builds the home menu
 * and opens the screen that the address names. Progress is made through the quest, world and
 * achievement services where they offer it, and written straight into the save for the dungeon.
 * All of it happens before the menu is built, which therefore starts from the finished state.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;

namespace Viewer;

/// <summary>The goals of a player in the middle of his day, in the second world.</summary>
internal sealed class QuestsPage : Page
{
    private static readonly Dictionary<string, Action> Screens = new()
    {
        ["Daily"] = static () => PanelManager.Open<UIQuestPanel>(),
        ["Achievements"] = static () => PanelManager.Open<UIQuestPanel>().FindBelow<UITabControl>()!.SetTab(1),
        ["Worlds"] = static () => PanelManager.Open<UIQuestPanel>(static panel => panel.ShowWorld(0)),
        ["Map"] = static () => PanelManager.Open<UIDungeonWorldPanel>(),
        ["Home"] = static () => { },
    };

    public override string Address => "Quests/Daily";

    public override string Shows => $"goals: {string.Join(", ", Screens.Keys)}";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        AllOffers.Open(host);
        PlayHalfADay(host);
        // Cleared before the menu is built, so that no subscription offer is made through it over
        // the screen that is to be seen.
        host.Get<HomeFeatures>().OfferSubscription = null;
        MenuGameScene.Build(root);
        root.Delay(0.1f, Screens.GetValueOrDefault(words[0], Screens["Daily"]));
    }

    /// <summary>
    /// Progress must come before the rewards, as missions, milestone and achievement are received
    /// for what has been counted by then.
    /// </summary>
    private static void PlayHalfADay(Host host)
    {
        QuestService quests = host.Get<QuestService>();
        // PlayDungeon stands twice in the list and so counts two runs.
        foreach (EMissionDaily kind in (EMissionDaily[])[EMissionDaily.PlayDungeon, EMissionDaily.PlayDungeon, EMissionDaily.UpgradeEquipment, EMissionDaily.OpenChestSilver, EMissionDaily.WatchAds])
            quests.IncreaseProgress(kind);
        for (int id = 0; id < 3; id++)
            quests.ReceiveMission(id, quests.Day);
        quests.ReceiveMilestone(0);

        DungeonSave progress = DataManager.Save.Dungeon;
        // World 0 is cleared first; the next line then sets the position explicitly to world 1
        // with stage 14 as the best.
        progress.ClearDungeon(0);
        (progress.CurrentDungeon, progress.BestStage) = (1, 14);
        progress.ShowAnimDungeon(1);
        host.Get<DungeonWorldService>().Claim(0, 10);
        host.Get<AchievementQuestSaves>().SetProgress(EAchievement.ClearDungeon, 1);
        host.Get<AchievementService>().ReceiveAchievement(EAchievement.AccountLevel, 0);
    }
}
