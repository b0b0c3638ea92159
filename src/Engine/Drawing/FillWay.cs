namespace Engine;

/// <summary>The direction in which a picture is filled.</summary>
public enum FillWay
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Like a clock hand, starting at the top.</summary>
    Clockwise,
    CounterClockwise,
}
