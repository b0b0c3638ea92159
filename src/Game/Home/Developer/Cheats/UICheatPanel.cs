/*
 * Builds the cheat window in its constructor: the last open panel that has cheats supplies the
 * widgets, a lone MainMenuCheat fills in when none does, and each is initialised before layout.
 */
using Game.UI;

namespace Game.Home;

/// <summary>The cheats of the foremost screen that has any.</summary>
public sealed class UICheatPanel : Panel
{
    public UICheatPanel(Cheats cheats)
    {
        Panel? screen = PanelManager.Instance!.Panels.LastOrDefault(panel => panel.IsOpen && cheats.HasWidgets(panel));
        UICheat[] widgets = screen == null ? [new MainMenuCheat(cheats)] : [.. cheats.CreateWidgets(screen)];
        foreach (UICheat widget in widgets)
        {
            widget.Init();
            widget.SetActive(true);
        }

        Content = CheatKit.Window("Cheats", widgets);
    }
}
