namespace Engine;

/// <summary>A value of a bone that clips can change. In the rest pose, all are 0.</summary>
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
