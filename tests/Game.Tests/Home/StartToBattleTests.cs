using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.Online;
using Game.UI;

namespace Game.Tests.Home;

public sealed class StartToBattleTests
{
    private static readonly HostOptions Forgiving = new() { FailsOnError = false };

    private static ResourcesSave Wallet => DataManager.Save.Resources;

    private static DungeonSessionSave Run => DataManager.Save.DungeonSession;

    [Fact]
    public void A_new_player_comes_home_plays_and_returns()
    {
        using GameDriver game = new();
        game.BeginAnew();

        game.Press("ButtonPlay");
        GameDriver.Find("ButtonPlay")?.Click();
        game.Arrive(SceneKey.GAME);

        Assert.NotNull(LevelStarter.Instance.GameController?.GetMainActor());
        Assert.Equal((true, 15, 1), (Run.IsPlaying, Wallet.GetResource(EResource.Energy), DataManager.Save.User.SessionGame));

        game.Press("PauseButton");
        game.Press("ButtonHome");
        game.Press("ButtonConfirm");
        game.Arrive(SceneKey.MENU);

        Assert.False(Run.IsPlaying);
        Assert.NotNull(Scenes.Find<UIMainMenuPanel>());
    }

    [Fact]
    public void The_bar_of_every_loading_fills_once_from_its_start()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Press("ButtonPlay");
        List<int> seen = [];

        Assert.True(game.Host.RunUntil(() =>
        {
            if (LoadingScreen.Instance!.IsShown)
                seen.Add(LoadingScreen.Instance.Percent);
            return Scenes.ActiveName == SceneKey.GAME && !LoadingScreen.Instance.IsShown;
        }));

        Assert.InRange(seen[0], 0, 5);
        Assert.Equal(seen.Order(), seen);
    }

    [Fact]
    public void The_game_starts_and_plays_with_any_combination_of_service_failures() => Parallel.For(0, 12, seed =>
    {
        RandomSource dice = new((ulong)seed);
        string failures = string.Join(", ", Enum.GetValues<EService>().Select(service => $"\"{service}\": \"{dice.Pick(Enum.GetValues<EServiceBehaviour>())}\""));

        using GameDriver game = new(SimulatedFailures.File, $"{{ {failures} }}");
        game.BeginAnew();
        game.Press("ButtonPlay");
        game.Arrive(SceneKey.GAME);
    });

    [Theory]
    [InlineData("1", true)]
    [InlineData("nonsense", true)]
    [InlineData("2", false)]
    public void Only_a_readable_higher_version_holds_the_player_back(string latest, bool canPlay)
    {
        using GameDriver game = new(FileCloudConfig.File, $$"""{ "latest_version": "{{latest}}" }""");

        Assert.Equal(canPlay, game.TryArrive(SceneKey.MENU));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("throws")]
    [InlineData("silent")]
    public void A_level_that_fails_costs_nothing_and_leads_home(string fault)
    {
        using GameDriver game = new(Forgiving);
        game.BeginAnew();
        Assert.True(game.Host.RunUntil(() => GameDriver.IsFree("ButtonPlay")));

        game.Host.Templates.Add("GameMode/Training_GameController", () => fault switch
        {
            "throws" => throw new InvalidOperationException("broken"),
            "silent" => new SceneObject(),
            _ => new SceneObject { Components = [new FailingController()] },
        });
        int returned = 0;
        LevelStarter.Instance.StartLevel(GameMode.Training, 0, failed: () => returned++);
        game.Arrive(SceneKey.MENU);

        Assert.Equal((1, false), (returned, Run.IsPlaying));
        game.Press("ButtonConfirm");
        game.Press("ButtonPlay");
        game.Arrive(SceneKey.GAME);
    }

    [Fact]
    public void A_lent_hero_waits_for_the_first_battle_that_he_fights()
    {
        using GameDriver game = new(Forgiving);
        game.BeginAnew();
        game.Host.Get<TrialService>().TakeHero(EHero.AngelHero);
        game.Host.Templates.Add("GameMode/Training_GameController", static () => new SceneObject { Components = [new FailingController()] });

        Assert.Equal(EHero.AngelHero, HeroAfter(GameMode.Training, borrowed: false));
        Assert.Equal(EHero.AngelHero, HeroAfter(GameMode.Normal, borrowed: true));
        Assert.Equal(EHero.NormalHero, HeroAfter(GameMode.Normal, borrowed: false));

        EHero HeroAfter(GameMode mode, bool borrowed)
        {
            if (borrowed)
                game.Host.Get<ShortTermMemoryService>().Remember(new HeroGameplayDataMemory(new HeroGameplayDataModel().SetHero(EHero.NinjaHero).Build()));
            LevelStarter.Instance.StartLevel(mode, 0);
            Assert.True(game.Host.RunUntil(static () => !LevelStarter.Instance.IsBusy));
            if (Scenes.ActiveName == SceneKey.GAME)
                LevelStarter.Instance.Leave();
            game.Arrive(SceneKey.MENU);
            return DataManager.Save.User.HeroCurrent;
        }
    }

    [Fact]
    public void An_interrupted_run_is_offered_until_the_player_says_no()
    {
        using GameDriver game = new();
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        Run.JoinDungeon(0);
        Run.JoinStage(3);
        game.Arrive(SceneKey.MENU);

        // Nothing can be pressed before the question.
        Assert.False(GameDriver.IsFree("ButtonPlay"));
        game.Press("ButtonConfirm");
        game.Arrive(SceneKey.GAME);
        Assert.Equal((3, 20), (Run.CurrentStage, Wallet.GetResource(EResource.Energy)));

        LevelStarter.Instance.LoadMenuScene();
        game.Host.Run(1);
        game.Arrive(SceneKey.MENU);
        game.Press("ButtonCancel");
        game.Host.Run(1);
        Assert.False(Run.IsPlaying);
        Assert.True(GameDriver.IsFree("ButtonPlay"));
    }

    [Fact]
    public void The_subscription_is_offered_after_the_question_and_two_free_seconds()
    {
        using GameDriver game = new();
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        DataManager.Save.ButtonFeature.Unlock(EFeature.Subscription);
        Run.JoinDungeon(0);
        game.Arrive(SceneKey.MENU);
        game.Host.Run(5);
        Assert.IsType<UINoticePanel>(PanelManager.Instance!.Top);

        game.Press("ButtonCancel");
        Assert.True(game.Host.RunUntil(static () => GameDriver.IsFree("ButtonPlay"), atMost: 3));
        game.Host.Run(1.5);
        Assert.True(GameDriver.IsFree("ButtonPlay"));

        // It does not take a click from a player whose mouse is on its way to a button.
        game.Host.Input.Report(new InputEvent(InputKind.PointerMove, 0, new Vector2(9)));
        game.Host.Run(1.5);
        Assert.True(GameDriver.IsFree("ButtonPlay"));
        game.Host.Run(1.5);
        Assert.IsType<UISubscriptionPanel>(PanelManager.Instance.Top);
    }

    [Fact]
    public void Two_interrupted_runs_are_offered_one_after_the_other()
    {
        using GameDriver game = new();
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        DungeonEventSessionSave raid = DataManager.Save.Get<DungeonEventSessionSave>();
        raid.JoinDungeon(0);
        Run.JoinDungeon(0);
        game.Arrive(SceneKey.MENU);

        game.Press("ButtonCancel");
        Assert.Equal((false, true), (raid.IsPlaying, Run.IsPlaying));
        game.Press("ButtonConfirm");
        game.Arrive(SceneKey.GAME);
        Assert.True(Run.IsPlaying);
    }

    [Fact]
    public void A_feature_that_fails_at_home_does_not_stop_the_others()
    {
        using GameDriver game = new(Forgiving);
        HomeFeaturesOf(game).OfferSubscription = static () => throw new InvalidOperationException("no offer");
        HomeFeaturesOf(game).Arrivals.Add(static () => throw new InvalidOperationException("no news"));
        HomeFeaturesOf(game).StartFlashSale = static _ => throw new InvalidOperationException("no sale");
        game.BeginAnew();
        game.Host.Get<HomeQueues>().EnQueue(EFlashSale.Gold);
        game.Host.Get<HomeQueues>().EnQueue(EFeature.Loadout);

        game.Press("ButtonUnlock");
        game.Host.Run(1);
        Assert.True(DataManager.Save.ButtonFeature.IsUnlock(EFeature.Loadout));
    }

    [Fact]
    public void Closing_the_game_while_a_battle_loads_keeps_the_run()
    {
        using GameDriver game = new();
        game.Host.Templates.Add("GameMode/Training_GameController", static () => new SceneObject { Components = [new SlowController()] });
        game.BeginAnew();
        LevelStarter.Instance.StartLevel(GameMode.Training, 0);
        Assert.True(game.Host.RunUntil(() => LevelStarter.Instance.GameController != null));

        DungeonSessionSave run = Run;
        game.Host.Dispose();
        Assert.True(run.IsPlaying);
    }

    [Fact]
    public void A_damaged_save_is_reported_also_after_the_first_battle()
    {
        using GameDriver game = new("Save/User", "damaged");
        game.Host.Get<TutorialSwitch>().IsOn = true;
        game.Arrive(SceneKey.GAME);
        LevelStarter.Instance.Leave();
        game.Arrive(SceneKey.MENU);

        game.Host.Run(2);
        Assert.Equal(LocalizeText.GetLocalize("Notice/SaveLost"), Scenes.Find<UINoticePanel>()!.FindAllBelow<Label>().Select(label => label.ShownText).Last(text => text.Length > 20));
    }

    [Fact]
    public void Queued_announcements_are_not_shown_while_the_player_leaves_the_home_screen()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Press("ButtonPlay");
        game.Host.Get<HomeQueues>().EnQueue(EFeature.Loadout);

        Assert.False(game.Host.RunUntil(() => Scenes.Find<UIUnlockFeaturePanel>() != null, atMost: 1));
    }

    [Fact]
    public void The_game_can_restart_without_a_new_process()
    {
        using GameDriver game = new();
        game.BeginAnew();
        LevelStarter.Instance.LoadScene(SceneKey.DOWNLOADING);
        Assert.True(game.Host.RunUntil(() => Scenes.ActiveName == SceneKey.LOADING, atMost: 10));

        game.Arrive(SceneKey.MENU);
        game.Press("ButtonPlay");
        game.Arrive(SceneKey.GAME);
    }

    private static HomeFeatures HomeFeaturesOf(GameDriver game) => game.Host.Get<HomeFeatures>();

    private sealed class SlowController : GameController
    {
        public override ActorBase? GetMainActor() => null;

        public override async Task PrepareLevel(int room) => await Wait(5);

        public override Task StartBattle() => Task.CompletedTask;
    }

    private sealed class FailingController : GameController
    {
        public override ActorBase? GetMainActor() => null;

        public override Task PrepareLevel(int room)
        {
            HeroGameplayDataMemory.TakeForBattle();
            throw new InvalidOperationException("no room");
        }

        public override Task StartBattle() => Task.CompletedTask;
    }
}
