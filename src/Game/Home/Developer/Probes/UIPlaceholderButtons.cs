/*
 * Adds one line of buttons that share Press, which checks an optional feature gate, writes a log
 * line and shows an optional notice.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Home buttons that have no screen behind them. Players never see them.</summary>
public sealed class UIPlaceholderButtons : UICheat
{
    public override void Init() => Add(CheatKit.Line(
        "Placeholders",
        Placeholder("UIButtonEvents", "Events", "Click events", "UI Events here", EFeature.DungeonEvent),
        Placeholder("UIButtonMails", "Mails", "Click mails", "UI Mails here"),
        Placeholder("UIButtonInfoPlayer", "Player", "Show Infor Player Game", "UI Infor here"),
        Placeholder("UIButtonRestorePurchase", "Restore", "Click settings")));

    private static UIButtonCheat Placeholder(string name, string label, string logLine, string? notice = null, EFeature? gate = null) =>
        new(label, () => Press(logLine, notice, gate)) { Name = name };

    private static void Press(string logLine, string? notice, EFeature? gate)
    {
        // Only Events passes a gate. A locked feature shows its notice and returns, so the press
        // is not logged; a null gate skips the check.
        if (gate is { } feature && !DataManager.Save.ButtonFeature.IsUnlock(feature))
        {
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_FeatureLocked, translate: true, ENotice.OnlyYes);
            return;
        }

        Logger.Log(logLine);
        // Restore passes no notice, so its press leaves only "Click settings" in the log.
        if (notice != null)
            PanelManager.ShowNotice(notice);
    }
}
