using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Counts down to the end of the guild's week, and then closes the panel that contains it.</summary>
internal sealed class UIGuildWeekClock : Plate
{
    private readonly DateTime end = GuildWeek.EndOf(UtcClock.Now);

    public UIGuildWeekClock() : base(Kit.Pill)
    {
        string[] frame = LocalizeText.GetLocalize("Common/Title_ResetIn", "\n").Split('\n');
        Height = 44;
        Add(new Label { Style = TextStyle.Small with { Size = 24 }, Margin = new Edges(24, 0), Text = () => $"{frame[0]}{Left.AsCountdown(isLowerCase: true)}{frame[^1]}" });
    }

    private TimeSpan Left => TimeSpan.FromTicks(Math.Max(0, (end - UtcClock.Now).Ticks));

    protected override void OnUpdate(float delta)
    {
        if (UtcClock.Now >= end)
            FindAbove<Panel>()?.Close();
    }
}
