namespace Engine;

/// <summary>What a clip can change in a bone. At rest all are 0.</summary>
internal enum Channel
{
    /// <summary>Degrees, clockwise.</summary>
    Turn,
    Forth,
    Up,
    Wide,
    Tall,
    Fade,
}
