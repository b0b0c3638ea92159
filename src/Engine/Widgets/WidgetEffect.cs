using System.Numerics;

namespace Engine;

/// <summary>
/// What a press, a transition or a pulse does to the look of a widget. Several act together and none touches the
/// layout, so that lists may grow and windows change their size in the middle of a movement.
/// </summary>
public sealed class WidgetEffect
{
    /// <summary>In design pixels.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>About the middle of the widget.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Degrees, counter-clockwise, about the middle of the widget.</summary>
    public float Rotation { get; set; }

    public float Alpha { get; set; } = 1;

    public void Reset() => (Shift, Scale, Rotation, Alpha) = (Vector2.Zero, Vector2.One, 0, 1);
}
