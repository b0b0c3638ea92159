using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>The settings that can be changed during a battle.</summary>
public sealed class UICollapseSettingPanel : Panel
{
    public UICollapseSettingPanel() => Content = new UIWindow
    {
        Title = "Common/Settings",
        HasClose = true,
        MinWidth = 640,
        Body = new Column
        {
            Spacing = 16,
            Align = Align.Stretch,
            Margin = new Edges(16, 12, 16, 12),
            Children = [new UISettingsItem(ESettingButton.Music), new UISettingsItem(ESettingButton.Sound), new UISettingsItem(ESettingButton.Vibrate)],
        },
    };
}
