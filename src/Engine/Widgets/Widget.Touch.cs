using System.Numerics;

namespace Engine;

public partial class Widget
{
    public TouchMode TouchMode { get; set; }

    /// <summary>The rectangle that a finger has to meet.</summary>
    protected virtual Bounds TouchArea => DrawnArea;

    /// <summary>What shows this widget in the world, if it stands there.</summary>
    internal WidgetGraphic? Stand { get; set; }

    /// <summary>A point of the screen (design pixels around its middle) in this widget's own pixels.</summary>
    public Vector2 FromScreen(Vector2 point)
    {
        EnsureLayout();
        return Matrix3x2.Invert(MatrixToScreen, out Matrix3x2 inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;
    }

    /// <summary>One of this widget's own points on the screen.</summary>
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

    /// <summary>Whether a point of the screen lies on this widget, whatever may cover it.</summary>
    public bool IsUnder(Vector2 screenPoint, float beside = 0) => TouchArea.GrownBy(beside).Contains(FromScreen(screenPoint));

    /// <summary>The topmost widget under a point that listens to touches or ends them.</summary>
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
