using System.Numerics;

namespace Engine;

/// <summary>
/// A temporary change of a widget's appearance, such as a press, transition or pulse. Several effects are combined.
/// They do not affect the layout, so it may change during an animation.
/// </summary>
public sealed class WidgetEffect
{
    /// <summary>In design pixels.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>Relative to the centre of the widget.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>In degrees counter-clockwise, around the centre of the widget.</summary>
    public float Rotation { get; set; }

    public float Alpha { get; set; } = 1;

    public void Reset() => (Shift, Scale, Rotation, Alpha) = (Vector2.Zero, Vector2.One, 0, 1);
}
