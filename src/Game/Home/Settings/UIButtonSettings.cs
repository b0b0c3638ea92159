using System.Numerics;
using Game.UI;

namespace Game.Home;

/// <summary>The cog in the corner of the home screen.</summary>
public sealed class UIButtonSettings : UIBaseButton
{
    public UIButtonSettings()
    {
        (Name, Look) = ("ButtonSettings", ButtonLook.Violet);
        (Anchor, Margin) = (Anchor.TopRight, new Edges(0, 26, 32, 0));
        (MinWidth, Width, Padding) = (0, 96, new Edges(0, 4, 0, 16));
        (Icon, IconSize) = (static () => "icons/menu.settings", 72);
        Add(new UITweenFadeMove { Offset = new Vector2(0, 160), DelayIn = 0.1f });
    }

    protected override void Action()
    {
        Logger.Log("Click settings");
        PanelManager.Open<UISettingPanel>();
    }
}
