using Game.UI;

namespace Game.Online;

/// <summary>The privacy entry of the settings. The game passes no data on, so there is no consent to ask for, only a notice.</summary>
public static class GDPRHandler
{
    public static void ShowDialog() => PanelManager.Open<UIPrivacyPanel>();
}
