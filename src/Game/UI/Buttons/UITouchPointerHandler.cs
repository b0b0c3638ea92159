/*
 * Lets code attach plain delegates to a widget's pointer events: each listener method passes its
 * press on to the matching property, and an unset property ignores the event.
 */
namespace Game.UI;

/// <summary>Forwards its widget's pointer events.</summary>
public sealed class UITouchPointerHandler : Component, IPointerListener
{
    public Action<Press>? PointerDown { get; set; }
    public Action<Press>? PointerMove { get; set; }
    public Action<Press>? PointerUp { get; set; }

    void IPointerListener.OnPointerDown(Press press) => PointerDown?.Invoke(press);

    void IPointerListener.OnPointerMove(Press press) => PointerMove?.Invoke(press);

    void IPointerListener.OnPointerUp(Press press) => PointerUp?.Invoke(press);
}
