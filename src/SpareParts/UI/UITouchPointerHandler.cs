namespace Game.UI;

/// <summary>Forwards its widget's pointer events.</summary>
public sealed class UITouchPointerHandler : Component, IPointerListener
{
    public Action<Press>? OnPointerDown { get; set; }
    public Action<Press>? OnPointerMove { get; set; }
    public Action<Press>? OnPointerUp { get; set; }

    void IPointerListener.OnPointerDown(Press press) => OnPointerDown?.Invoke(press);

    void IPointerListener.OnPointerMove(Press press) => OnPointerMove?.Invoke(press);

    void IPointerListener.OnPointerUp(Press press) => OnPointerUp?.Invoke(press);
}
