namespace Game.Core;

/// <summary>Measures the size of widgets on the screen, in design pixels.</summary>
public static class RectTransformExtension
{
    public static float GetWidth(this Widget widget) => widget.Area.Size.X;

    public static float GetHeight(this Widget widget) => widget.Area.Size.Y;
}
