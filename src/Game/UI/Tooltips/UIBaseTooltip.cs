namespace Game.UI;

/// <summary>Shows what its widget is about when it is tapped, and then ignores taps for a moment.</summary>
public abstract class UIBaseTooltip : Component, IPointerListener
{
    private double readyAt;

    public bool IsTooltipItem { get; set; } = true;

    /// <summary>Seconds of real time until the next tap counts.</summary>
    public float DurationAutoHide { get; init; } = 0.5f;

    public abstract void ShowTooltip();

    void IPointerListener.OnPointerClick(Press press) => Trigger();

    protected void Trigger()
    {
        if (!IsTooltipItem || RealTime.Now < readyAt)
            return;

        readyAt = RealTime.Now + DurationAutoHide;
        ShowTooltip();
    }

    /// <summary>What is used again is ready at once.</summary>
    protected override void OnDisabled() => readyAt = 0;
}
