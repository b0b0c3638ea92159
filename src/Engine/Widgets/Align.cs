namespace Engine;

/// <summary>Where things lie that have room to spare.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>They take all the room. Along a line: the room lies between them.</summary>
    Stretch,
}
