namespace Game.Core;

/// <summary>How large a widget lies on the screen, in design pixels.</summary>
public static class RectTransformExtension
{
    public static float GetWidth(this Widget widget) => widget.Area.Size.X;

    public static float GetHeight(this Widget widget) => widget.Area.Size.Y;
}
