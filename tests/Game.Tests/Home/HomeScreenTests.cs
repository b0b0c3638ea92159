/*
 * Plays the home screen as a player would and checks gates, the play button, feature buttons,
 * settings, the world presentation and the way back from other scenes. Most tests start a
 * GameDriver, reach the menu with BeginAnew, press buttons by name, let the host run and then read
 * Scenes, PanelManager or DataManager. Those are static and belong to the running game, so a test
 * has to create its host before it touches them. Saved values that the home screen should open
 * with are set before BeginAnew.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;
using Play;

namespace Game.Tests.Home;

public sealed class HomeScreenTests
{
    [Fact]
    public void A_locked_world_has_a_dark_gate_and_no_play_button()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Press("ButtonNext");
        game.Host.Run(0.5);

        // Worlds count from 0, so 1 is the second. Find looks at visible buttons alone, so null
        // also covers a play button that exists but is hidden.
        Assert.Equal((1, null), (DataManager.Live.DungeonLive.CurrentDungeon, GameDriver.Find("ButtonPlay")));
        Assert.Equal([true, false], Scenes.Find<UIMiniMapPanel>()!.Items.Take(2).Select(static gate => gate.FindNamed("pickups/portal.swirl")!.IsActive));
        Assert.Equal(DataManager.Base.Dungeon.Has(1), GameDriver.Find("ButtonNext") != null);

        game.Press("ButtonBack");
        game.Host.Run(0.5);
        Assert.NotNull(GameDriver.Find("ButtonPlay"));
    }

    [Fact]
    public void A_player_who_has_cleared_the_first_world_is_shown_the_second_and_can_play_it()
    {
        using GameDriver game = new();
        // Clearing world 0 is what opens world 1. Both are saved before the menu is reached, so
        // that it starts with the second world.
        DataManager.Save.Dungeon.ClearDungeon(0);
        DataManager.Save.Dungeon.CurrentDungeon = 1;
        DataManager.Save.Dungeon.Save();

        game.BeginAnew();
        // Waits until the save records that the second world has been presented; the presentation
        // would otherwise still be in the way.
        Assert.True(game.Host.RunUntil(static () => DataManager.Save.Dungeon.IsShowAnimDungeon(1), 10));
        game.Press("ButtonPlay");
        game.Arrive(SceneKey.GAME);

        Assert.Equal(1, DataManager.Save.DungeonSession.CurrentDungeon);
    }

    [Fact]
    public void Player_without_a_mouse_goes_on_where_he_left_for_another_scene()
    {
        using HeadlessGame game = new(new HostOptions());
        RichSave.Apply(game.Host, dungeon: 9);
        game.GoHome();
        Screens.Current.Focus(Hands.FindButton("ButtonTowerHall"));
        game.Hands.Tap(Key.Enter);
        // The scene becomes active before its start is finished, so the wait also covers
        // LevelStarter.
        game.Await("the hall", static () => Scenes.ActiveName == SceneKey.TOWERHALL_DESIGN && !LevelStarter.Instance.IsBusy);
        game.Host.Run(2);
        game.Hands.Tap(Key.Escape);

        game.GoHome();
        // Compared by name, so the test holds even if the home screen has made a new button in the
        // meantime.
        Assert.Equal("ButtonTowerHall", Screens.Current.Focused?.Name);
    }

    [Fact]
    public void A_world_in_which_the_player_has_fought_is_not_presented_as_new()
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        // Forgets which worlds have been presented. From here on, the run that follows is the one
        // thing that marks this world as known.
        DataManager.Save.Dungeon.DungeonShowUnlocked!.Clear();
        game.StartRun();
        Assert.True(game.Host.RunUntil(static () => HeadlessGame.Battle is { IsReady: true }, 30));

        LevelStarter.Instance.Leave();

        // A pass means waiting out the whole 15 seconds: the panel must not appear in a single
        // frame of them.
        Assert.False(game.Host.RunUntil(static () => PanelManager.Instance?.GetPanel<UINewDungeonPanel>() != null, 15));
    }

    [Fact]
    public void Without_energy_the_play_button_offers_it_and_shows_the_waiting_time()
    {
        using GameDriver game = new();
        game.BeginAnew();
        // 4 is too little for a run, so the press below has to lead to the offer.
        DataManager.Save.Resources.SetResource(EResource.Energy, 4);
        game.Press("ButtonPlay");

        game.Host.Run(0.5);
        // Matches 00:50 to 00:59, so the test does not depend on the exact moment at which the
        // countdown is read.
        Assert.Contains(Scenes.Find<UIShopResourcePanel>()!.FindAllBelow<Label>(), label => label.ShownText.Contains("00:5"));
        // Time enough for a run to start by mistake. The scene, the session and the unspent energy
        // show that none did.
        game.Host.Run(3);
        Assert.Equal((SceneKey.MENU, false), (Scenes.ActiveName, DataManager.Save.DungeonSession.IsPlaying));
        Assert.Equal(4, DataManager.Save.Resources.GetResource(EResource.Energy));
    }

    [Fact]
    public void A_trial_is_announced_only_after_the_lessons()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Host.Run(2);
        ButtonPlayNotifyNewTrial trial = Scenes.Find<UIMainMenuPanel>()!.FindAllBelow<ButtonPlayNotifyNewTrial>().Single();
        Assert.True(trial.Validate());
        // Validate is asked directly, without waiting for the screen. With the lessons switched on
        // and not completed it must refuse; completing them must be enough to change the answer.
        Host.Current.Get<TutorialSwitch>().IsOn = true;
        Assert.False(trial.Validate());

        DataManager.Save.Get<TutorialsSave>().CompleteTutorial();
        Assert.True(trial.Validate());
        Assert.NotNull(trial.AvatarImg);
    }

    [Fact]
    public void The_sign_at_the_play_button_starts_the_run_too()
    {
        using GameDriver game = new();
        game.BeginAnew();
        // The sign may still be inactive at this point, so it is looked up among hidden plates too
        // and awaited below.
        Widget sign = GameDriver.Find("ButtonPlay")!.FindAllBelow<Plate>(withInactive: true).Single(static plate => plate.Name == "Content");
        Assert.True(game.Host.RunUntil(() => sign.IsSeen && GameDriver.IsFree("ButtonPlay")));
        // A point 20 units inside the corner of the sign, away from the middle of the button. It
        // goes from widget to screen to window coordinates, as reported input is given in those of
        // the window.
        Vector2 place = Screens.Current.ToWindow(sign.ToScreen(sign.Area.Max - new Vector2(20)));
        // Pressing and releasing at one place makes a click. Raw input is used because
        // Button.Click would skip the search for what lies under the pointer, which is the point
        // of this test.
        game.Host.Input.Report(new InputEvent(InputKind.PointerDown, 0, place));
        game.Host.Input.Report(new InputEvent(InputKind.PointerUp, 0, place));
        game.Arrive(SceneKey.GAME);
    }

    [Fact]
    public void Esc_at_home_asks_before_it_ends_the_game()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Host.Run(1);
        game.Host.Input.Press(Key.Escape);
        game.Host.Run(0.5);
        // Escape may open the question but must not end the game by itself.
        Assert.False(game.Host.IsQuitting);
        game.Press("ButtonConfirm");
        Assert.True(game.Host.IsQuitting);
    }

    [Fact]
    public void A_settings_switch_takes_effect_and_is_saved_at_once()
    {
        using GameDriver game = new();
        game.BeginAnew();
        game.Press("ButtonSettings");
        game.Press("SwitchVibrate");
        DataManager.Save.Flush();

        Assert.Equal(0, Camera.Main.ShakeFactor);
        // Spaces are removed so that the check does not depend on how the file is formatted.
        Assert.Contains("\"IsOnVibrate\":false", DataManager.Save.GetFileRawData("General").Replace(" ", ""));

        game.Press("ButtonLanguageNext");
        Assert.Equal(Languages.German, game.Host.Get<Localization>().Language);
    }

    /// <summary>
    /// The rows show which rule wins. A feature that is switched off stays Off whatever else holds,
    /// and one not on offer is Inactive. Without a condition (null) it is Free even if not
    /// unlocked. An unmet condition gives Locked although the save says unlocked; a met one gives
    /// Reachable until the player unlocks it, then Unlocked.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, true, FeatureState.Off, false)]
    [InlineData(true, true, true, false, FeatureState.Inactive, false)]
    [InlineData(true, null, false, true, FeatureState.Free, true)]
    [InlineData(true, false, true, true, FeatureState.Locked, true)]
    [InlineData(true, true, false, true, FeatureState.Reachable, true)]
    [InlineData(true, true, true, true, FeatureState.Unlocked, true)]
    public void A_feature_button_shows_the_state_of_its_feature(bool isOn, bool? isReached, bool isUnlocked, bool isOnOffer, FeatureState state, bool isShown)
    {
        using GameDriver game = new(new HostOptions { FailsOnError = false });
        UIButtonFeature? button = null;
        // Throws while it is created. It sits in the same place as the tested button, which must
        // appear all the same; this is why FailsOnError is off.
        game.Host.Get<HomeButtons>().Add(EHomePlace.Left, 0, static () => new FailingWidget());
        game.Host.Get<HomeButtons>().Add(EHomePlace.Left, 1, () =>
        {
            // Runs when the home screen builds its buttons, so the variable stays null until
            // BeginAnew.
            button = new UIButtonFeature(EFeature.Talent, new UITileButton()) { Open = static _ => Task.CompletedTask };
            button.Add(new Season(isOnOffer));
            if (isReached is { } reached)
                button.Add(new Condition(reached));
            return button;
        });
        game.Host.Get<AbGameFeatureUnlock>().Features = [new FeatureUnlockable(EFeature.Talent, isOn)];
        if (isUnlocked)
            DataManager.Save.ButtonFeature.Unlock(EFeature.Talent);
        game.BeginAnew();

        Assert.Equal((state, isShown), (button!.State, button.IsSeen));
        Assert.Equal(state is FeatureState.Locked or FeatureState.Reachable, button.IsGrey);
        // Pressed on the object itself, because the driver refuses buttons that are hidden, as in
        // the first two rows.
        button.Press();
        Assert.Equal(state == FeatureState.Locked, PanelManager.Instance!.GetPanel<UINoticePanel>() != null);
        // For the other states this waits the full 8 seconds to show that no introduction comes
        // up.
        Assert.Equal(state == FeatureState.Reachable, game.Host.RunUntil(() => GameDriver.Find("ButtonUnlock") != null, atMost: 8));
        if (state != FeatureState.Reachable)
            return;

        game.Press("ButtonUnlock");
        game.Host.Run(2);
        Assert.Equal(FeatureState.Unlocked, button.State);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_marker_of_a_boss_leads_to_the_quests_unless_they_are_switched_off(bool isOn)
    {
        using GameDriver game = new();
        DataManager.Save.ButtonFeature.Unlock(EFeature.Quest);
        game.BeginAnew();
        // Set after the home screen is open, so the marker has to look at the switch when it is
        // clicked. The quests are already unlocked, which leaves the switch to decide.
        game.Host.Get<AbGameFeatureUnlock>().Features = [new FeatureUnlockable(EFeature.Quest, isOn)];

        ((IPointerListener)Scenes.Find<UIMapBossVisual>()!).OnPointerClick(null!);
        game.Host.Run(2);

        Assert.Equal(isOn ? typeof(UIQuestPanel) : typeof(UINoticePanel), PanelManager.Instance!.Top!.GetType());
    }

    [Fact]
    public void A_second_tap_opens_nothing_and_a_broken_screen_leads_back()
    {
        using GameDriver game = new(new HostOptions { FailsOnError = false });
        int opened = 0;
        // Counts how often the screen is really opened, not how often the button is pressed.
        game.Host.Get<HomeButtons>().Add(EHomePlace.Left, 0, () => new UITileButton { Name = "ButtonScreen", Clicked = () => _ = ((Panel)IHomeScreen.Current!).LeaveFor<Screen>(_ => opened++) });
        game.Host.Get<HomeButtons>().Add(EHomePlace.Left, int.MaxValue, static () => new UIButtonFeature(EFeature.TowerHall, new UITileButton())
        {
            Open = static home => home.LeaveFor<BrokenScreen>(),
        });
        game.BeginAnew();

        // The constructor of BrokenScreen throws. The next Press then waits up to 10 seconds for
        // its button to be free, which proves that the player is back on a usable home screen.
        game.Press("ButtonTowerHall");
        game.Press("ButtonScreen");
        // Right after the first press the button can no longer be touched, so a second tap would
        // not reach it.
        Assert.False(GameDriver.IsFree("ButtonScreen"));
        game.Host.Run(2);
        Assert.Equal(1, opened);
    }

    [Fact]
    public void A_failed_world_presentation_leaves_the_home_screen_usable()
    {
        using GameDriver game = new(new HostOptions { FailsOnError = false });
        // Arrive instead of BeginAnew, as the latter would close the presentation that this test
        // needs.
        game.Arrive(SceneKey.MENU);
        Assert.True(game.Host.RunUntil(() => Scenes.Find<UINewDungeonPanel>() != null));
        game.Host.Run(0.5);
        // Half a second in, the panel disappears without finishing, so its own ending cannot be
        // relied on to release the home screen.
        Scenes.Find<UINewDungeonPanel>()!.Destroy();

        game.Host.Run(6);
        Assert.True(GameDriver.IsFree("ButtonPlay"));
        // The bosses are held back for the presentation and would stay so if its failure were not
        // handled.
        Assert.All(Scenes.Find<UIMainMenuPanel>()!.MainMenuGate.GetCurrentMap()!.MapBossVisuals, boss => Assert.False(boss.IsHeldBack));
    }

    /// <summary>
    /// The first reward is due at stage 10: 9 falls short, 10 earns it. With -1 as the current
    /// world the same stage earns nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 9, false)]
    [InlineData(0, 10, true)]
    [InlineData(-1, 10, false)]
    public void A_claimable_stage_reward_shows_the_red_dot(int dungeon, int stage, bool isMarked)
    {
        using Host host = App.Startup.Start();
        (DataManager.Save.Dungeon.CurrentDungeon, DataManager.Save.Dungeon.BestStage) = (dungeon, stage);
        DataManager.Save.Dungeon.Save();
        DungeonWorldNotifyCondition condition = host.Create<DungeonWorldNotifyCondition>();
        Assert.Equal(isMarked, condition.Validate());

        DataManager.Save.DungeonWorld.ClaimReward(0, 10);
        // Holds for all three rows: a claimed reward removes the dot, and the unmarked ones stay
        // unmarked.
        Assert.False(condition.Validate());
    }

    [Fact]
    public void Skipping_the_intro_ends_it_only_once()
    {
        using GameDriver game = new();
        game.BeginAnew();
        int ended = 0;
        IntroLoader intro = Scenes.Find<UIMainMenuPanel>()!.Add(new IntroLoader { LoadScene = () => ended++ });
        game.Press("ButtonSkip");
        // The skip has already ended the intro. This second ending, as if it had also run out,
        // must not load the scene again.
        intro.OnEnd();

        Assert.Equal((1, null), (ended, GameDriver.Find("ButtonSkip")));
    }

    [Fact]
    public void Android_only_objects_are_never_active()
    {
        using Host host = new();
        SceneObject hidden = Scenes.Current.Add(new SceneObject { Components = [new AndroidOnlyObject()] });
        hidden.SetActive(false);
        // Switching it on after it was off shows that the component holds the object back at a
        // later activation too, not just when it is added.
        hidden.SetActive(true);

        Assert.False(hidden.IsActive);
    }

    private sealed class Screen : Panel;

    private sealed class BrokenScreen : Panel
    {
        /// <summary>
        /// Fails before there is a panel to show, so LeaveFor has nothing to open.
        /// </summary>
        public BrokenScreen() => throw new InvalidOperationException("broken screen");
    }

    private sealed class FailingWidget : Widget
    {
        /// <summary>
        /// Fails later than a constructor would: the widget already exists when its creation breaks
        /// off.
        /// </summary>
        protected override void OnCreated() => throw new InvalidOperationException("broken button");
    }

    /// <summary>
    /// Gives a fixed answer to whether a feature may be unlocked. A button without such a component
    /// counts as free.
    /// </summary>
    private sealed class Condition(bool isMet) : Component, IUnlockable
    {
        public bool Validate() => isMet;
    }

    /// <summary>
    /// Gives a fixed answer to whether a feature is on offer; false makes the button Inactive and
    /// hides it.
    /// </summary>
    private sealed class Season(bool isOn) : Component, IHasActivate
    {
        public bool HasActive() => isOn;
    }
}
