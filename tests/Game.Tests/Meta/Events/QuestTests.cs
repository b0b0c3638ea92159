/*
 * Covers goals from counting to navigation, and the offers shown at home. Game events are
 * broadcast through Messenger, the services count them, and claims go through the services or the
 * board's buttons. Tests of rules and payments use a Device; those that follow where a goal leads
 * use a HeadlessGame with a home screen. The last test moves the clock to see which offer comes
 * next in the popup queue.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;
using Play;

namespace Game.Tests.Meta;

/// <summary>Daily quests, achievements, world milestones and the recommended offers.</summary>
public sealed class QuestTests
{
    [Fact]
    public void Medals_open_a_chest_once_and_a_claim_from_yesterday_takes_nothing()
    {
        using Device device = new();
        QuestService quests = device.Host.Get<QuestService>();
        Messenger.Broadcast(EventKey.Action_PlayDungeon);
        // One dungeon is too few for quest 1, so the claim is refused; the second broadcast
        // completes what the button claims below.
        Assert.False(quests.ReceiveMission(1, quests.Day));
        Messenger.Broadcast(EventKey.Action_PlayDungeon);

        PanelManager.Open<UIQuestPanel>();
        device.Press("ButtonClaimPlayDungeon");
        device.Press("ButtonChest0");
        Assert.Equal((20, 1000), (quests.Medal, DataManager.Save.Resources.GetResource(EResource.Gold)));
        Assert.Null(quests.ReceiveMilestone(0));
        Assert.Null(quests.ReceiveMilestone(1));

        int yesterday = quests.Day;
        // The host runs on after the clock has moved, so that the new day is noticed: medals fall
        // to 0, and quest 0 already stands at 1.
        UtcClock.Set(UtcClock.Now.AddDays(1));
        device.Host.Run(2);
        Assert.Equal((0, 1, false), (quests.Medal, quests.GetSave(0)!.Progress, quests.IsReceiveMilestone(0)));
        // The tuple is evaluated from left to right: yesterday's day number is refused without
        // using up the quest, today's is paid, and a repeat is refused.
        Assert.Equal((false, true, false), (quests.ReceiveMission(0, yesterday), quests.ReceiveMission(0, quests.Day), quests.ReceiveMission(0, quests.Day)));
    }

    [Fact]
    public void Every_goal_of_the_tables_is_counted()
    {
        using Device device = new();
        DatasaveManager saves = DataManager.Save;
        // Unlocks the heroes that achievements ask for; goals not tied to a hero yield None and
        // are left out.
        foreach (EHero hero in device.Host.Get<AchievementQuestTable>().Playable.Select(static goal => AchievementService.HeroOf(goal.Type)).Where(static hero => hero != EHero.None))
            saves.User.UnlockHero(hero);
        saves.User.UpgradeLevelHero(saves.User.HeroCurrent);
        saves.Inventory.Saves[0].Level = 1;
        saves.Inventory.Save();
        // These two events are sent with arguments, since the loop below sends each action without
        // any.
        Messenger.Broadcast(EventKey.Action_ClearNewDungeon, 1);
        Messenger.Broadcast(EventKey.Action_IdleResourceClaim, EResource.Gold, 1);
        foreach (EventKey action in Actions())
            Messenger.Broadcast(action);

        QuestService quests = device.Host.Get<QuestService>();
        AchievementService achievements = device.Host.Get<AchievementService>();
        LuckyWheelMissionService missions = device.Host.Get<LuckyWheelMissionService>();
        // Collects the goals still at zero by kind and type, so a failure names the ones that no
        // event reached.
        string[] uncounted =
        [
            .. device.Host.Get<DailyQuestTable>().Playable.Where(quest => quests.GetSave(quest.Id)!.Progress == 0).Select(static quest => $"daily quest {quest.Type}"),
            .. device.Host.Get<AchievementQuestTable>().Playable.Where(goal => achievements.ProgressOf(goal.Type) == 0).Select(static goal => $"achievement {goal.Type}"),
            .. device.Host.Get<LuckyWheelMissionTable>().Rows.Where(row => missions.ProgressOf(row.Mission) == 0).Select(static row => $"mission {row.Mission}"),
        ];
        Assert.Empty(uncounted);

        // Finds the keys by reflection, as static getters of EventKey whose name starts with
        // get_Action_, so a new key of that form joins the test by itself.
        static IEnumerable<EventKey> Actions() =>
            from type in typeof(QuestService).Assembly.GetTypes()
            from getter in type.GetMethods()
            where !type.IsNested && getter.IsStatic && getter.ReturnType == typeof(EventKey) && getter.Name.StartsWith("get_Action_", StringComparison.Ordinal)
            select (EventKey)getter.Invoke(null, null)!;
    }

    [Fact]
    public void No_row_moves_under_the_pointer_after_a_claim()
    {
        using Device device = new();
        Messenger.Broadcast(EventKey.Action_PlayDungeon);
        Messenger.Broadcast(EventKey.Action_PlayDungeon);
        UIQuestPanel board = PanelManager.Open<UIQuestPanel>();
        string[] before = Rows();

        device.Press("ButtonClaimPlayDungeon");
        device.Host.Run(3);
        Assert.Equal(before, Rows());

        // Changing tabs orders the rows anew, which puts the claimed goal last; until then it must
        // keep its place.
        device.Press("TabAchievements");
        device.Press("TabDaily");
        device.Host.Run(1);
        Assert.Equal("PlayDungeon", Rows()[^1]);

        string[] Rows() => [.. board.FindBelow<ScrollList<Goal>>()!.Items().Select(static goal => goal.Name)];
    }

    [Fact]
    public void The_account_level_is_followed_also_after_the_save_was_replaced()
    {
        using Device device = new();
        DatasaveManager saves = DataManager.Save;
        PlayerContext player = device.Host.Get<PlayerContext>();
        // Restoring the save's own capture changes no values but goes through the replacement of
        // the save, so a listener tied to the former state would miss the experience granted
        // below.
        Assert.True(saves.Restore(saves.Capture()!));
        player.InitializePlayerData();

        Rewards.Grant(LootParams.Of(EResource.Exp, 100_000));

        // Guards the comparison below, which would also hold if both levels had stayed at 1.
        Assert.True(player.PlayerData.ExpHandler.CurrentLevel > 1);
        Assert.Equal(player.PlayerData.ExpHandler.CurrentLevel, device.Host.Get<AchievementService>().ProgressOf(EAchievement.AccountLevel));
    }

    [Fact]
    public void Achievement_stages_are_paid_in_order_and_once_and_progress_never_falls()
    {
        using Device device = new();
        AchievementService achievements = device.Host.Get<AchievementService>();
        // The lower number comes second and must not pull the progress back.
        Messenger.Broadcast(EventKey.Action_ClearNewDungeon, 2);
        Messenger.Broadcast(EventKey.Action_ClearNewDungeon, 1);
        DataManager.Save.User.UnlockHero(EHero.NinjaHero);

        // Stage 1 is refused while stage 0 is unclaimed, stage 0 pays once, stage 1 pays next, and
        // stage 2 is not reached.
        bool[] paid = [.. ((int[])[1, 0, 0, 1, 2]).Select(stage => achievements.ReceiveAchievement(EAchievement.ClearDungeon, stage))];

        Assert.Equal([false, true, false, true, false], paid);
        Assert.Equal(20, DataManager.Save.Resources.GetResource(EResource.NormalHero));
        Assert.True(achievements.CanReceive(EAchievement.OwnHeroNinja));
    }

    [Fact]
    public void Only_a_reached_open_milestone_pays()
    {
        using Device device = new();
        DungeonWorldService worlds = device.Host.Get<DungeonWorldService>();
        DataManager.Save.Dungeon.BestStage = 10;
        DataManager.Save.Dungeon.Save();

        PanelManager.Open<UIQuestPanel>(static panel => panel.ShowWorld(0));
        device.Press("ButtonClaim0_10");

        // The chain is null if the three claims are: stage 10 was just paid, stage 20 is above the
        // best stage of 10, and world 1 is not reached. A claim that pays would end the chain and
        // fail the assertion.
        Assert.Null(worlds.Claim(0, 10) ?? worlds.Claim(0, 20) ?? worlds.Claim(1, 10));
        Assert.Equal(500, DataManager.Save.Resources.GetResource(EResource.Gold));
    }

    [Theory]
    [InlineData("PlayDungeon", nameof(UIMainMenuPanel))]
    [InlineData("PlayDungeonGold", "UIDungeonEventPanel")]
    [InlineData("OpenChestSilver", nameof(UIShopPanel))]
    [InlineData("UpgradeEquipment", nameof(UIInventoryPanel))]
    public void Go_swaps_screens_and_closing_the_destination_leads_home(string quest, string destination)
    {
        using HeadlessGame game = new(new HostOptions());
        Array.ForEach([EFeature.Quest, EFeature.Loadout, EFeature.DungeonEvent], DataManager.Save.ButtonFeature.Unlock);
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        game.GoHome();

        foreach (string button in (string[])["ButtonQuest", $"ButtonGo{quest}"])
        {
            Assert.True(game.Hands.Tap(button));
            game.Host.Run(1.5f);
        }

        Assert.Equal(destination, PanelManager.Instance!.Top!.GetType().Name);
        // The main menu is itself the destination of PlayDungeon, so there is nothing to close.
        if (PanelManager.Instance.Top is not UIMainMenuPanel)
            PanelManager.Instance.Top.Close();
        game.Host.Run(1.5f);
        Assert.NotNull(Hands.FindButton("ButtonPlay"));
    }

    [Theory]
    [InlineData("TabDaily")]
    [InlineData("TabAchievements")]
    public void Every_goal_leads_away_from_the_quest_board(string tab)
    {
        using HeadlessGame game = new(new HostOptions());
        Menus menus = new(game);
        // With a feature locked, a goal could end in a notice, which the assertion in the loop
        // rejects.
        Array.ForEach(Enum.GetValues<EFeature>(), DataManager.Save.ButtonFeature.Unlock);
        game.GoHome();

        // The number of goals is known once the board is open, hence the do loop. The board is
        // opened anew each round because Go has to close it, and an empty list fails at the index.
        int goals;
        int next = 0;
        do
        {
            UIQuestPanel board = menus.Open<UIQuestPanel>("ButtonQuest")!;
            menus.Press(board, tab);
            IReadOnlyList<Goal> list = board.FindBelow<ScrollList<Goal>>()!.Items();
            goals = list.Count;
            Goal goal = list[next++];
            goal.Go();
            game.Host.Run(1);

            Assert.True(board.IsGone && PanelManager.Instance!.Top is not UINoticePanel, goal.Name);
        }
        while (next < goals);
    }

    [Fact]
    public void Goal_behind_a_locked_feature_says_what_opens_it()
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();

        GoalLocator.ToResourceDungeons();
        game.Host.Run(0.5);

        string hint = IHomeScreen.Current!.GetFeatureButton(EFeature.DungeonEvent)!.Hint;
        Assert.Contains(PanelManager.Instance!.Top!.FindAllBelow<Label>(), label => label.ShownText.EndsWith(hint, StringComparison.Ordinal));
    }

    [Fact]
    public void Goal_behind_a_feature_that_was_just_reached_leads_to_its_announcement()
    {
        using HeadlessGame game = new(new HostOptions());
        RichSave.Apply(game.Host, dungeon: 1);
        game.GoHome();
        // Takes the unlock back although the save has the progress for it, which is the state just
        // before the announcement; Init then lets the home button take it up.
        DataManager.Save.ButtonFeature.Features[EFeature.DungeonEvent] = false;
        DataManager.Save.ButtonFeature.Save();
        PanelManager.Open<UIQuestPanel>();
        IHomeScreen.Current!.GetFeatureButton(EFeature.DungeonEvent)!.Init();

        GoalLocator.ToResourceDungeons();

        Assert.True(game.Host.RunUntil(static () => PanelManager.Instance!.Top is UIUnlockFeaturePanel, atMost: 2));
    }

    [Fact]
    public void Recommended_offers_wait_their_interval_and_take_turns()
    {
        using Device device = new();
        NotifyQueueService popups = device.Host.Get<NotifyQueueService>();
        DataManager.Save.ButtonFeature.Unlock(EFeature.Subscription);

        // The clock runs on between the calls, so their order matters. One minute is too short for
        // an offer and two are enough; the dungeon sale and the subscription then alternate.
        string?[] shown = [.. ((int[])[1, 2, 1, 2, 3]).Select(AfterMinutes)];

        Assert.Equal<string?[]>([null, "dungeon-sale", null, "subscription", "dungeon-sale"], shown);

        // The packs of later worlds are open too, but not offered before their worlds are cleared.
        device.Host.Get<OffersSave>().OfferDungeon.GetItem(0)!.Bought();
        // The bought pack drops out of the turns, so the subscription follows itself.
        Assert.Equal<string?[]>(["subscription", "subscription"], [AfterMinutes(2), AfterMinutes(2)]);

        string? AfterMinutes(int minutes)
        {
            UtcClock.Set(UtcClock.Now.AddMinutes(minutes));
            _ = device.Host.Get<HomeFeatures>().RecommendedOffer!().Notify();
            return (popups.Next() as NotifyQueueData)?.Type;
        }
    }
}
