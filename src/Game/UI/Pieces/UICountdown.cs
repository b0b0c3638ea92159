namespace Game.UI;

/// <summary>Counts down to a date, computed from the date itself, and tells once when it has come.</summary>
public sealed class UICountdown : Plate
{
    private bool isOver;

    public UICountdown() : base(Kit.Pill)
    {
        Height = 36;
        MinWidth = 116;
        Add(new Label { Style = TextStyle.Small, Margin = new Edges(14, 0, 14, 0), Text = () => $"{new ClockText(Left)}" });
    }

    /// <summary>In UTC.</summary>
    public required Func<DateTime> End { get; init; }

    public Action? Over { get; init; }

    private TimeSpan Left => End() - UtcClock.Now is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    protected override void OnRefresh()
    {
        base.OnRefresh();
        bool wasOver = isOver;
        isOver = Left == TimeSpan.Zero;
        if (isOver && !wasOver)
            Over?.Invoke();
    }
}
