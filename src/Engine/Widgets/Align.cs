namespace Engine;

/// <summary>How children are placed when there is free space.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>Children fill the space across a line. Along a line, the space is distributed between them.</summary>
    Stretch,
}
