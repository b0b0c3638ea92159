using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Battle;

/// <summary>The display over every battle: player, stage, boss bar, notices, pause button and controls. Closing only hides it.</summary>
public sealed class GameUIPanel : Panel
{
    private readonly UIMainGamePanel playerPanel = Host.Current.Create<UIMainGamePanel>();
    private readonly UIStageInfo stageInfo = new();
    private Ref<AimCrossHair> crossHair;
    private IDisposable? pause;
    private string title = "";

    public GameUIPanel()
    {
        OverrideBack = true;
        IsPersistent = true;
        Add(new OffScreenMarkers());

        // Behind the content and outside the safe area, so that they reach the edges of the window.
        Add(HitEffect, index: 0);
        Add(FreezeEffect, index: 0);
        Add(SpeedEffect, index: 0);

        Content = new Overlay
        {
            Children =
            [
                InputController,
                playerPanel,
                new TargetAim(),
                new BossHealthBarPlaceHolder(),
                stageInfo,
                StagePlate(),
                PauseBtn,
            ],
        };
    }

    /// <summary>The display of the current battle; null if the scene has none.</summary>
    public static GameUIPanel? Instance => PanelManager.Instance?.Object.FindBelow<GameUIPanel>(withInactive: true);

    public InputController InputController { get; } = new();

    public UIBaseButton PauseBtn { get; } = new UIButtonMainGamePause { Anchor = Anchor.TopRight, At = new Vector2(-28, -24) };

    public HitEffect HitEffect { get; } = new();

    public UIFreezeEffect FreezeEffect { get; } = new();

    public UISpeedEffect SpeedEffect { get; } = new();

    public GameController? GameController { get; private set; }

    /// <summary>Shows the display; called for every stage.</summary>
    /// <param name="title">Of the stage; ignored in a battle without a run.</param>
    public void SetUp(GameController gameController, string title)
    {
        GameController = gameController;

        if (gameController.GetSession() != null)
            this.title = title;

        Show();
        playerPanel.Show();
    }

    public static void ShowSettings() => PanelManager.Create("Panel/UICollapseSettingPanel", static panel => panel.Show());

    public override void OnUpdate()
    {
        PauseWithoutFocus();
        PauseBehindPanels();
        PlaceCrossHair();
    }

    /// <summary>Esc pauses.</summary>
    public override void OnBack() => GameController?.Pause();

    /// <summary>The jump keys work either way.</summary>
    public void SetActiveJumpButton(bool active) => InputController.GetButton(0).IsVisible = active;

    /// <summary>Fades out while a panel is open behind whose buttons the display would shine through.</summary>
    public void HideBehind(Panel panel)
    {
        WidgetEffect fade = AddEffect();
        Tweens.Count(panel, 1, 0, 0.2f, alpha => fade.Alpha = alpha);
        panel.WhenLeft(() => RemoveEffect(fade));
    }

    protected override void OnDisabled()
    {
        EndPause();
        base.OnDisabled();
    }

    /// <summary>Polled, so that a battle which begins or goes on behind another window is paused too.</summary>
    private void PauseWithoutFocus()
    {
        if (Host.Current.IsPaused && IsOpen && PanelManager.Instance?.Top == this && !LevelStarter.Instance.IsBusy)
            GameController?.Pause();
    }

    /// <summary>Pauses the fight while any panel covers the controls, since the player cannot fight behind it.</summary>
    private void PauseBehindPanels()
    {
        bool isFighting = GameController is { IsReady: true, IsStageCleared: false, IsFinished: false };
        if (isFighting && PanelManager.Instance?.Top is { } top && top != this)
            pause ??= Pause.Hold();
        else
            EndPause();
    }

    private void EndPause()
    {
        pause?.Dispose();
        pause = null;
    }

    /// <summary>On a dark ground, since enemies and numbers pass behind it.</summary>
    private Plate StagePlate() => new("ui-kit-4/plate")
    {
        Anchor = Anchor.TopRight,
        At = new Vector2(-136, -22),
        IsShown = () => title != "",
        Components = [new SeeThrough()],
        Children =
        [
            new Column
            {
                Margin = new Edges(26, 10, 26, 16),
                Spacing = 4,
                Children =
                [
                    new Label { Name = "StageText", Style = TextStyle.Button, Text = () => title, MaxWidth = 380 },
                    new UIStageRoad(),
                    new Label { Text = () => stageInfo.TimerText, Style = TextStyle.Small with { Size = 24 }, IsShown = () => stageInfo.TimerText != "" },
                ],
            },
        ],
    };

    /// <summary>Keeps the cross-hair on the main actor, which a trial may replace.</summary>
    private void PlaceCrossHair()
    {
        if (GameController?.GetMainActor() is not { IsAlive: true } hero || crossHair.Value?.Actor == hero)
            return;

        AimCrossHair mark = crossHair.Value ?? GameObjectSpawner.Get<AimCrossHair>(nameof(AimCrossHair), EPool.Permanent);
        mark.SetUp(hero);
        crossHair = mark.Ref();
    }
}
