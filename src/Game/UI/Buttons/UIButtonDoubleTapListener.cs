namespace Game.UI;

/// <summary>Detects a double tap.</summary>
public sealed class UIButtonDoubleTapListener : Component, IPointerListener
{
    private double timeStartObj;
    private double? timeFirstTouch;

    /// <summary>The maximum time between the two taps, in seconds.</summary>
    public float Timeout { get; init; } = 1;

    /// <summary>Taps are ignored for this long after the object is enabled, in seconds.</summary>
    public float TimeStart { get; init; } = 0.5f;

    public required Action Tapped { get; init; }

    protected override void OnStarted() => timeStartObj = RealTime.Now;

    protected override void OnDisabled() => timeFirstTouch = null;

    void IPointerListener.OnPointerClick(Press press)
    {
        double now = RealTime.Now;
        if (now - timeStartObj < TimeStart)
            return;

        if (timeFirstTouch is { } first && now - first < Timeout)
        {
            timeFirstTouch = null;
            Tapped();
            return;
        }

        timeFirstTouch = now;
    }
}
