using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>What lies over every battle: the stage, the pause button and the controls. Closing only hides it.</summary>
public sealed class GameUIPanel : Panel
{
    private readonly Label stageText;
    private string title = "";

    public GameUIPanel()
    {
        OverrideBack = true;
        IsPersistent = true;
        Content = new Overlay
        {
            Children =
            [
                InputController,
                stageText = new Label
                {
                    Anchor = Anchor.TopRight,
                    At = new Vector2(-140, -36),
                    Style = TextStyle.Button with { Size = 34 },
                    Text = () => title,
                },
                PauseButton = new UIBaseButton
                {
                    Name = "PauseButton",
                    Anchor = Anchor.TopRight,
                    At = new Vector2(-28, -24),
                    Size = new Vector2(92),
                    MinWidth = 0,
                    Padding = 0,
                    Look = ButtonLook.Violet,
                    Icon = () => "features-2/pause",
                    IconSize = 70,
                    Clicked = () => GameController?.Pause(),
                },
            ],
        };
    }

    /// <summary>That of the present battle; none if it has none.</summary>
    public static GameUIPanel? Instance => PanelManager.Instance?.Object.FindBelow<GameUIPanel>(withInactive: true);

    public InputController InputController { get; } = new();

    public UIBaseButton PauseButton { get; }

    public GameController? GameController { get; private set; }

    /// <param name="gameController">Whose battle it shows.</param>
    /// <param name="title">Of the stage; a battle without a run has none.</param>
    public void SetUp(GameController gameController, string title)
    {
        GameController = gameController;
        if (gameController.GetSession() != null)
            this.title = title;
        Show();
    }

    /// <summary>Esc pauses.</summary>
    public override void OnBack() => GameController?.Pause();

    public void SetActiveJumpButton(bool active) => InputController.GetButton(0).SetActive(active);
}
