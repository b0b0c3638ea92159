using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.Modes;
using Game.Online;
using Game.UI;
using Play;

namespace Game.Tests.Modes;

public sealed class DeveloperToolTests : IDisposable
{
    private HeadlessGame game = null!;

    private Host Host => game.Host;

    private static ResourcesSave Wallet => DataManager.Save.Resources;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_player_without_the_developer_flag_finds_no_cheats()
    {
        game = new HeadlessGame(new HostOptions());

        Assert.Null(new CheatMonkey(game).Run(presses: 200));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void The_console_needs_the_flag_and_a_listed_account_and_brings_no_cheat_list(bool flag, bool isListed, bool opens)
    {
        Start(isDeveloper: false);
        string id = isListed ? Host.Get<Authentication>().User!.Id : "somebody";
        Host.Get<ConfigDataHandler>().ApplyData($$"""{ "debugger": {{(flag ? "true" : "false")}}, "testerIds": ["{{id}}"] }""");

        Press(Key.F1);
        Assert.IsType<UIMainMenuPanel>(PanelManager.Instance!.Top);
        Press(Key.F2);
        Assert.Equal(opens, PanelManager.Instance.Top is UIDebugConsolePanel);
    }

    [Fact]
    public void Every_button_of_the_list_can_be_pressed()
    {
        Start();
        foreach (string name in Host.Get<Cheats>().Buttons.Select(static cheat => new UIButtonCheat(cheat.Label).Name).ToArray())
        {
            game.GoHome();
            Press(Key.F1);
            Tap(name);
            for (int i = 0; i < 4 && HeadlessGame.IsAtHome && PanelManager.Instance!.Top is not UIMainMenuPanel; i++)
                Press(Key.Escape);
            if (Host.RunUntil(static () => !LevelStarter.Instance.IsBusy))
                HeadlessGame.Battle?.Leave();
        }

        Assert.Equal(200, DataManager.Save.User.Experience);
    }

    [Fact]
    public void The_cheats_of_resources_items_and_heroes_go_through_the_services()
    {
        Start();
        int unlocked = 0;
        Messenger.AddListener(EventKey.Action_UnlockHero, _ => unlocked++);

        UICheatResource resource = Open<UICheatResource>();
        resource.Resource.Value = EResource.Exp;
        Tap("CheatAdd");
        resource.Close();
        UICheatAddItemPanel items = Open<UICheatAddItemPanel>();
        (items.InputId.Value, items.LevelId.Value, items.Amount.Value) = ("Kunai", "4", "3");
        Tap("CheatAdd");
        Open<UICheatUnlockHero>().FindBelow<UICheatChoice<EHero>>()!.Value = EHero.NinjaHero;
        Tap("CheatUnlock");

        Assert.Equal(4, Host.Get<PlayerContext>().PlayerData.ExpHandler.CurrentLevel);
        Assert.Equal(3, DataManager.Save.Inventory.Saves.Count(static item => item is { Id: "Kunai", Level: 4, IsEquipped: false }));
        Assert.Equal((EHero.NinjaHero, 1), (Host.Get<PlayerContext>().PlayerData.HeroCurrent, unlocked));
        Assert.IsType<UIChestRewardClaimHeroPanel>(PanelManager.Instance!.Top);
    }

    [Fact]
    public void Wrong_input_is_refused_with_a_notice_and_changes_nothing()
    {
        Start();
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        int enemies = DataManager.Base.Enemy.Size;

        AssertRefused<UICheatResource>("CheatAdd", static panel => panel.InputResource.Value = "many");
        AssertRefused<UICheatAddItemPanel>("CheatAdd", static panel => panel.InputId.Value = "Spoon");
        AssertRefused<UICheatAddItemPanel>("CheatAdd", static panel => (panel.InputId.Value, panel.LevelId.Value) = ("Kunai", "999"));
        AssertRefused<UICheatPanel>("CheatJoin", static panel => panel.FindBelow<UIJoinDungeonCheat>()!.DungeonInput.Value = $"{DataManager.Base.Dungeon.Size}");
        AssertRefused<UICheatUpdateCSV>("CheatUpdatecustom", panel => panel.Folder.Value = folder);
        Directory.Delete(folder);
        AssertRefused<UICheatUpdateCSV>("CheatUpdatecustom", panel => panel.Folder.Value = folder);

        Assert.Equal((0d, 1, enemies), (Wallet.GetResource(EResource.Gold), DataManager.Save.Inventory.Saves.Count, DataManager.Base.Enemy.Size));
        Assert.Empty(DataManager.Base.FindProblems(TableSource.Shipped));
    }

    [Fact]
    public void Clearing_the_data_restarts_the_game_even_during_a_battle()
    {
        Start();
        DebugOptions.AddGold();
        game.StartRun();
        Press(Key.F1);
        Tap("CheatClearData");
        Tap("ButtonConfirm");

        Assert.True(Host.RunUntil(static () => Hands.FindButton("ButtonSignInPlay") != null));
        Assert.Equal(0, Wallet.GetResource(EResource.Gold));
        Assert.False(DataManager.Save.DungeonSession.IsPlaying);
    }

    [Fact]
    public void A_developer_can_skip_the_tutorial()
    {
        game = HeadlessGame.WithTutorial(new HostOptions { IsDeveloper = true });
        game.EnterTutorial();
        Press(Key.F1);
        Tap("CheatSkipTutorial");
        game.GoHome();

        Assert.Equal((true, false), (DataManager.Save.General.IsGameTutFinished, DataManager.Save.Tutorial.CanShowTutorial));
    }

    [Fact]
    public void The_battle_options_are_disabled_at_home_and_act_in_a_battle()
    {
        Start();
        Press(Key.F2);
        Assert.Null(Hands.FindButton("CheatSpawnEnemy"));
        Press(Key.F2);

        ActorBase hero = StartDummy();
        IEnemySpawner spawner = HeadlessGame.Battle!.GetEnemySpawnHandler();
        DebugOptions options = Host.Get<DebugOptions>();
        (options.Immune, options.UIEnable, options.EnemyID, options.BuffID) = (true, false, "Cloverling", (int)EBuff.AttackUp);
        float damage = hero.GetStatValue(StatKey.Dmg);
        options.SpawnBuff();
        options.SpawnEnemy();
        Assert.True(Host.RunUntil(() => spawner.Enemies.Count == 2));
        hero.GetHit(new DamageSource(spawner.Enemies[1], hero, 100, null), null);
        Host.Frame();

        Assert.Equal(20_000, spawner.Enemies[1].HealthHandler!.GetMaxHP());
        Assert.Equal((1f, 0f), (hero.HealPercent, GameUIPanel.Instance!.Alpha));
        Assert.True(hero.GetStatValue(StatKey.Dmg) > damage);
    }

    [Fact]
    public void The_dummy_battle_counts_hits_gives_a_card_and_ends_without_a_result()
    {
        Start();
        ActorBase hero = StartDummy();
        UIDummyTrackerEvent tracker = PanelManager.Instance!.GetPanel<UIDummyTrackerEvent>()!;
        Assert.True(Host.RunUntil(() => tracker.DPS > 0));

        Host.Get<DebugOptions>().ClearEnemy();
        Bot bot = new(BotProfile.Careful, 1);
        Assert.True(Host.RunUntil(() =>
        {
            bot.Act(game.Hands);
            return HeadlessGame.Battle!.Stage == 1;
        }));
        Host.Run(3);

        Assert.True(tracker.IsGone);
        Assert.Single(HeadlessGame.Battle!.BattleSession.SkillId);
        Assert.Empty(PanelManager.Instance.GetPanels<UIBaseEndGamePanel>());
        Assert.False(DataManager.Save.DungeonSession.IsPlaying || hero.IsDead);
        Press(Key.Escape);
        Assert.True(Host.RunUntil(static () => HeadlessGame.IsAtHome));
    }

    [Fact]
    public void The_tracker_keeps_its_rate_for_hits_in_the_frame_of_the_first()
    {
        Start();
        UIDummyTrackerEvent tracker = Open<UIDummyTrackerEvent>();

        Hit(70);
        Hit(50);
        Assert.Equal(0, tracker.DPS);
        Host.Run(2);
        Hit(80);

        Assert.Equal(100, tracker.DPS, tolerance: 1.5);
        Assert.Equal((80, 200), (tracker.LastDamage, tracker.TotalDamage));

        static void Hit(float damage) => Messenger.Broadcast(EventKey.GetHit, new DamageSource(null, null, damage, null), null);
    }

    private void Start(bool isDeveloper = true)
    {
        game = new HeadlessGame(new HostOptions { IsDeveloper = isDeveloper });
        game.GoHome();
    }

    private ActorBase StartDummy()
    {
        Press(Key.F1);
        Tap("CheatDummyDEV");
        Assert.True(Host.RunUntil(static () => HeadlessGame.Battle is { IsReady: true } battle && battle.GetMainActor()!.IsVulnerable));
        return HeadlessGame.Battle!.GetMainActor()!;
    }

    private void AssertRefused<T>(string button, Action<T> fill) where T : Panel
    {
        T panel = Open<T>();
        fill(panel);
        Tap(button);
        Assert.IsType<UINoticePanel>(PanelManager.Instance!.Top).Close();
        Assert.False(LevelStarter.Instance.IsBusy);
        panel.Close();
    }

    private T Open<T>() where T : Panel
    {
        T panel = PanelManager.Open<T>();
        Host.Run(0.6);
        return panel;
    }

    private void Press(Key key)
    {
        game.Hands.Tap(key);
        Host.Run(0.6);
    }

    private void Tap(string button)
    {
        Assert.True(game.Hands.Tap(button), $"{button} cannot be pressed on {PanelManager.Instance?.Top?.Name}.");
        Host.Run(0.6);
    }
}
