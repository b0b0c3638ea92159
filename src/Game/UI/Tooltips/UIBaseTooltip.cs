namespace Game.UI;

/// <summary>Shows a tooltip when its widget is tapped, then ignores taps for a moment.</summary>
public abstract class UIBaseTooltip : Component, IPointerListener
{
    private double readyAt;

    public bool IsTooltipItem { get; set; } = true;

    /// <summary>The seconds of real time until the next tap counts.</summary>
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

    /// <summary>A pooled widget that is used again reacts at once.</summary>
    protected override void OnDisabled() => readyAt = 0;
}
