using System.Numerics;

namespace Engine;

public partial class Widget
{
    public TouchMode TouchMode { get; set; }

    /// <summary>The area that receives touches.</summary>
    protected virtual Bounds TouchArea => DrawnArea;

    /// <summary>The graphic that shows this widget in the world, if any.</summary>
    internal WidgetGraphic? Stand { get; set; }

    /// <summary>Converts screen coordinates to this widget's coordinates.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        EnsureLayout();
        return Matrix3x2.Invert(MatrixToScreen, out Matrix3x2 inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;
    }

    /// <summary>Converts this widget's coordinates to screen coordinates.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        EnsureLayout();
        return Vector2.Transform(point, MatrixToScreen);
    }

    private Matrix3x2 MatrixToScreen
    {
        get
        {
            Matrix3x2 matrix = ShownMatrix;
            Widget top = this;
            while (top.Outer is { } outer)
            {
                matrix *= outer.ShownMatrix;
                top = outer;
            }

            return top.Stand == null ? matrix : matrix * top.Stand.ToWorld * Screens.Current.FromWorld;
        }
    }

    /// <summary>Whether a screen position is inside this widget, even if another widget covers it.</summary>
    public bool IsUnder(Vector2 screenPoint, float beside = 0) => TouchArea.GrownBy(beside).Contains(FromScreen(screenPoint));

    /// <summary>The topmost widget at a point that receives or blocks touches.</summary>
    internal Widget? FindTouched(Vector2 pointOfHolder)
    {
        if (!IsActive || !IsVisible || TouchMode == TouchMode.Transparent || ShownAlpha < FaintestAlpha)
            return null;

        if (!Matrix3x2.Invert(ShownMatrix, out Matrix3x2 inverse))
            return null;

        Vector2 point = Vector2.Transform(pointOfHolder, inverse);
        if (IsClipping && !DrawnArea.Contains(point))
            return null;

        for (int i = Children.Count - 1; i >= 0; i--)
        {
            if (Children[i] is Widget child && child.FindTouched(point) is { } found)
                return TouchMode == TouchMode.Blocked ? this : found;
        }

        bool takes = TouchMode == TouchMode.Blocked || Find<IPointerListener>() != null;
        return takes && TouchArea.Contains(point) ? this : null;
    }
}
