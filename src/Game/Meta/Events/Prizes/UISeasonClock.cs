/*
 * Puts a label before a countdown, which gets its end as a function and not as a fixed time.
 */
using Game.UI;

namespace Game.Meta;

/// <summary>"Ends in" with a countdown.</summary>
internal sealed class UISeasonClock : Row
{
    public UISeasonClock(Func<DateTime> end)
    {
        Spacing = 12;
        Children = [new Label { Key = "Common/Title_TimeEndIn", Style = TextStyle.Label }, new UICountdown { End = end }];
    }
}
