using Game.Battle;
using Game.UI;

namespace Play;

/// <summary>Leaves any screen by keys and buttons alone, as a player would who does not know it.</summary>
internal sealed class WayOut(Hands hands)
{
    /// <summary>More presses than any panel needs to be left.</summary>
    private const int MostAttempts = 24;

    /// <summary>Counted for each panel, as an attempt may only have opened a tooltip.</summary>
    private readonly Dictionary<Panel, int> attempts = [];

    public void Forget(Panel panel) => attempts.Remove(panel);

    /// <summary>
    /// Quits a battle from its pause. Other panels get Esc and their buttons in turn, and again, as some are locked for their
    /// first seconds.
    /// </summary>
    /// <returns>False when everything has been tried.</returns>
    public bool Try(Panel top)
    {
        int attempt = attempts.GetValueOrDefault(top);
        attempts[top] = attempt + 1;
        Button[] buttons = [.. Hands.FreeButtons()];
        if (top is UIPausePanel)
            hands.Tap("ButtonHome");
        else if (top is UINoticePanel && !HeadlessGame.IsAtHome)
            hands.Tap("ButtonConfirm");
        else if (attempt % 2 == 0 || buttons.Length == 0)
            hands.Tap(Key.Escape);
        else
            hands.Tap(buttons[attempt / 2 % buttons.Length]);
        return attempt < MostAttempts;
    }
}
