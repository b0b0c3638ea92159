using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Online;
using Game.UI;

namespace Game.Tests.Home;

public sealed class RoadTests
{
    private static readonly HostOptions Forgiving = new() { FailsOnError = false };

    private static ResourcesSave Wallet => DataManager.Save.Resources;

    private static DungeonSessionSave Run => DataManager.Save.DungeonSession;

    [Fact]
    public void A_new_player_comes_home_plays_and_returns()
    {
        using Road road = new();
        road.BeginAnew();

        road.Press("ButtonPlay");
        Road.Find("ButtonPlay")?.Click();
        road.Arrive(SceneKey.GAME);

        Assert.NotNull(LevelStarter.Instance.GameController?.GetMainActor());
        Assert.Equal((true, 15, 1), (Run.IsPlaying, Wallet.GetResource(EResource.Energy), DataManager.Save.User.SessionGame));

        road.Press("PauseButton");
        road.Press("ButtonHome");
        road.Press("ButtonConfirm");
        road.Arrive(SceneKey.MENU);

        Assert.False(Run.IsPlaying);
        Assert.NotNull(Scenes.Find<UIMainMenuPanel>());
    }

    [Fact]
    public void Whatever_the_services_do_the_game_starts_and_plays() => Parallel.For(0, 12, seed =>
    {
        RandomSource dice = new((ulong)seed);
        string failures = string.Join(", ", Enum.GetValues<EService>().Select(service => $"\"{service}\": \"{dice.Pick(Enum.GetValues<EServiceBehaviour>())}\""));

        using Road road = new(SimulatedFailures.File, $"{{ {failures} }}");
        road.BeginAnew();
        road.Press("ButtonPlay");
        road.Arrive(SceneKey.GAME);
    });

    [Theory]
    [InlineData("1", true)]
    [InlineData("nonsense", true)]
    [InlineData("2", false)]
    public void Only_a_readable_higher_version_holds_the_player_back(string latest, bool canPlay)
    {
        using Road road = new(FileCloudConfig.File, $$"""{ "latest_version": "{{latest}}" }""");

        Assert.Equal(canPlay, road.TryArrive(SceneKey.MENU));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("throws")]
    [InlineData("silent")]
    public void A_level_that_fails_costs_nothing_and_leads_home(string fault)
    {
        using Road road = new(Forgiving);
        road.BeginAnew();
        Assert.True(road.Host.RunUntil(() => Road.IsFree("ButtonPlay")));

        road.Host.Templates.Add("GameMode/Training_GameController", () => fault switch
        {
            "throws" => throw new InvalidOperationException("broken"),
            "silent" => new SceneObject(),
            _ => new SceneObject { Components = [new Fails()] },
        });
        int returned = 0;
        LevelStarter.Instance.StartLevel(GameMode.Training, 0, failed: () => returned++);
        road.Arrive(SceneKey.MENU);

        Assert.Equal((1, false), (returned, Run.IsPlaying));
        road.Press("ButtonConfirm");
        road.Press("ButtonPlay");
        road.Arrive(SceneKey.GAME);
    }

    [Fact]
    public void An_interrupted_run_is_offered_until_the_player_says_no()
    {
        using Road road = new();
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        Run.JoinDungeon(0);
        Run.JoinStage(3);
        road.Arrive(SceneKey.MENU);

        // Nothing can be pressed before the question.
        Assert.False(Road.IsFree("ButtonPlay"));
        road.Press("ButtonConfirm");
        road.Arrive(SceneKey.GAME);
        Assert.Equal((3, 20), (Run.CurrentStage, Wallet.GetResource(EResource.Energy)));

        LevelStarter.Instance.LoadMenuScene();
        road.Host.Run(1);
        road.Arrive(SceneKey.MENU);
        road.Press("ButtonCancel");
        road.Host.Run(1);
        Assert.False(Run.IsPlaying);
        Assert.True(Road.IsFree("ButtonPlay"));
    }

    [Fact]
    public void Of_two_open_runs_each_has_its_own_answer()
    {
        using Road road = new();
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        DungeonEventSessionSave raid = DataManager.Save.Get<DungeonEventSessionSave>();
        raid.JoinDungeon(0);
        Run.JoinDungeon(0);
        road.Arrive(SceneKey.MENU);

        road.Press("ButtonCancel");
        Assert.Equal((false, true), (raid.IsPlaying, Run.IsPlaying));
        road.Press("ButtonConfirm");
        road.Arrive(SceneKey.GAME);
        Assert.True(Run.IsPlaying);
    }

    [Fact]
    public void A_feature_that_fails_at_home_does_not_stop_the_others()
    {
        using Road road = new(Forgiving);
        HomeFeaturesOf(road).OfferSubscription = static () => throw new InvalidOperationException("no offer");
        HomeFeaturesOf(road).Arrivals.Add(static () => throw new InvalidOperationException("no news"));
        HomeFeaturesOf(road).StartFlashSale = static _ => throw new InvalidOperationException("no sale");
        road.BeginAnew();
        road.Host.Get<HomeQueues>().EnQueue(EFlashSale.Gold);
        road.Host.Get<HomeQueues>().EnQueue(EFeature.Loadout);

        road.Press("ButtonUnlock");
        road.Host.Run(1);
        Assert.True(DataManager.Save.ButtonFeature.IsUnlock(EFeature.Loadout));
    }

    [Fact]
    public void Closing_the_game_while_a_battle_loads_keeps_the_run()
    {
        using Road road = new();
        road.Host.Templates.Add("GameMode/Training_GameController", static () => new SceneObject { Components = [new Dawdles()] });
        road.BeginAnew();
        LevelStarter.Instance.StartLevel(GameMode.Training, 0);
        Assert.True(road.Host.RunUntil(() => LevelStarter.Instance.GameController != null));

        DungeonSessionSave run = Run;
        road.Host.Dispose();
        Assert.True(run.IsPlaying);
    }

    [Fact]
    public void A_damaged_save_is_reported_also_after_the_first_battle()
    {
        using Road road = new("Save/User", "damaged");
        road.Host.Get<TutorialSwitch>().IsOn = true;
        road.Arrive(SceneKey.GAME);
        LevelStarter.Instance.Leave();
        road.Arrive(SceneKey.MENU);

        road.Host.Run(2);
        Assert.Equal(LocalizeText.GetLocalize("Notice/SaveLost"), Scenes.Find<UINoticePanel>()!.FindAllBelow<Label>().Select(label => label.ShownText).Last(text => text.Length > 20));
    }

    [Fact]
    public void Nothing_is_announced_while_the_player_leaves_the_home_screen()
    {
        using Road road = new();
        road.BeginAnew();
        road.Press("ButtonPlay");
        road.Host.Get<HomeQueues>().EnQueue(EFeature.Loadout);

        Assert.False(road.Host.RunUntil(() => Scenes.Find<UIUnlockFeaturePanel>() != null, atMost: 1));
    }

    [Fact]
    public void The_game_can_restart_without_a_new_process()
    {
        using Road road = new();
        road.BeginAnew();
        LevelStarter.Instance.LoadScene(SceneKey.DOWNLOADING);
        Assert.True(road.Host.RunUntil(() => Scenes.ActiveName == SceneKey.LOADING, atMost: 10));

        road.Arrive(SceneKey.MENU);
        road.Press("ButtonPlay");
        road.Arrive(SceneKey.GAME);
    }

    private static HomeFeatures HomeFeaturesOf(Road road) => road.Host.Get<HomeFeatures>();

    private sealed class Dawdles : GameController
    {
        public override ActorBase? GetMainActor() => null;

        public override async Task PrepareLevel(int room) => await Wait(5);

        public override Task StartBattle() => Task.CompletedTask;
    }

    private sealed class Fails : GameController
    {
        public override ActorBase? GetMainActor() => null;

        public override Task PrepareLevel(int room) => throw new InvalidOperationException("no room");

        public override Task StartBattle() => Task.CompletedTask;
    }
}
