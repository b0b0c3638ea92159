namespace Engine;

/// <summary>
/// Receives pointer events of its widget, or of its world object with a collider. A press raises "enter" and "down"; a release
/// raises "up", "click" and "exit". A pointer that slides off, starts a drag or is interrupted, as when the window loses the focus,
/// raises only "exit". Hovering raises nothing.
/// </summary>
public interface IPointerListener
{
    void OnPointerEnter(Press press) { }

    void OnPointerDown(Press press) { }

    /// <summary>Called each time the pressed pointer moves until it is released, also outside the widget.</summary>
    void OnPointerMove(Press press) { }

    void OnPointerUp(Press press) { }

    void OnPointerClick(Press press) { }

    void OnPointerExit(Press press) { }
}
