namespace Game.UI;

/// <summary>Shows the time until a date, and calls back once when it is reached.</summary>
public sealed class UICountdown : Plate
{
    private bool isOver;

    public UICountdown() : base(Kit.Pill)
    {
        Height = 36;
        MinWidth = 116;
        Add(new Label { Style = TextStyle.Small, Margin = new Edges(14, 0, 14, 0), Text = () => $"{new ClockText(Left)}" });
    }

    /// <summary>The date in UTC.</summary>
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
