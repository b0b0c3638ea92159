using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Battle;

/// <summary>The banner that names a stage when it begins. It hangs at the upper edge, because the battle goes on behind it.</summary>
public sealed class StageStartPanel : Panel
{
    /// <summary>In design pixels, from the upper edge of the screen to below the banner.</summary>
    public const float Reach = 132;

    private const float Seconds = 1.5f;

    private string stageText = "";

    public StageStartPanel()
    {
        TouchMode = TouchMode.Transparent;

        Content = new UIRibbon
        {
            Text = () => stageText,
            Anchor = Anchor.Top,
            At = new Vector2(0, -10),
            Components = [new UITweenScale { FromScale = new Vector2(1.6f), IsFading = true }, new SeeThrough()],
        };
    }

    /// <summary>Shows the banner for a moment.</summary>
    /// <param name="stage">Counted from 1.</param>
    public static void Announce(int stage, int stages) => PanelManager.Open<StageStartPanel>(panel => panel.SetUp(stage, stages)).TimeOut(Seconds);

    public static void Announce(string title) => PanelManager.Open<StageStartPanel>(panel => panel.SetTitle(title)).TimeOut(Seconds);

    public void SetUp(int stage, int stages) => SetTitle(LocalizeText.GetLocalize("Common/Title_Stage", $"{stage}/{stages}"));

    public void SetTitle(string text)
    {
        stageText = text;
        Show();
    }
}
