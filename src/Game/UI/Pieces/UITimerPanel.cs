using Game.Core;

namespace Game.UI;

/// <summary>Shows a remaining time, such as "1h 1m 1s".</summary>
public sealed class UITimerPanel : Label
{
    public UITimerPanel()
    {
        Style = TextStyle.Small;
        Text = () => $"{Left!().AsCountdown(isLowerCase: true)}";
    }

    public required Func<TimeSpan> Left { get; init; }
}
