namespace Engine;

/// <summary>How children are placed when there is spare room.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>They take all the room. Along a line: the room lies between them.</summary>
    Stretch,
}
