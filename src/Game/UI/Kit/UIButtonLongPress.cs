namespace Game.UI;

/// <summary>Detects a long press, which does not count as a click.</summary>
public sealed class UIButtonLongPress : Component, IPointerListener
{
    private readonly FlowGroup waiting = new(TimeKind.Real);

    public float Seconds { get; init; } = 0.5f;

    public required Action Held { get; init; }

    void IPointerListener.OnPointerDown(Press press) => waiting.Delay(Seconds, () =>
    {
        press.EndPress();
        Held();
    });

    void IPointerListener.OnPointerExit(Press press) => waiting.Stop();

    protected override void OnDisabled() => waiting.Stop();
}
