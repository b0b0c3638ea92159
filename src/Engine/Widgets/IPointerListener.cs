namespace Engine;

/// <summary>
/// Hears touches of the object on which it is or hangs: a widget, or something in the world with a collider. A press
/// is "enter" and "down"; lifting the finger is "up", "click" and "exit". A finger that slides off or begins to drag
/// ends the press by "exit" alone. Hovering does nothing.
/// </summary>
public interface IPointerListener
{
    void OnPointerEnter(Press press) { }

    void OnPointerDown(Press press) { }

    /// <summary>Each time the pressed finger moves, until it is lifted, also beyond the widget's edge.</summary>
    void OnPointerMove(Press press) { }

    void OnPointerUp(Press press) { }

    void OnPointerClick(Press press) { }

    void OnPointerExit(Press press) { }
}
