using System.Numerics;

namespace Engine;

/// <summary>Lights up the button under the mouse.</summary>
public sealed partial class Screens
{
    private Button? hovered;
    private bool isMouse;

    /// <summary>Only a mouse moves without being pressed; a finger comes down somewhere else.</summary>
    private void FollowMouse(InputEvent one)
    {
        if (one.Kind == InputKind.PointerMove)
            isMouse |= presses.Count == 0;
        else if (one.Kind == InputKind.PointerDown)
            isMouse &= Vector2.Distance(pointerAt, FromWindow(one.At)) < Press.DragThreshold;
    }

    private void UpdateHover()
    {
        Button? now = isMouse && presses.Count == 0 ? FindTouched(pointerAt) as Button : null;
        if (now == hovered)
            return;

        hovered?.IsHovered = false;
        hovered = now;
        now?.IsHovered = true;
    }
}
