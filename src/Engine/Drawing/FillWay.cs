namespace Engine;

/// <summary>In which direction a picture appears while its amount grows from 0 to 1.</summary>
public enum FillWay
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Clockwise,
    CounterClockwise,
}
