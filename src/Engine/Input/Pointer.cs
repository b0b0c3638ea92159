using System.Numerics;

namespace Engine;

/// <summary>A finger on the window, or the mouse with its button down as finger 0.</summary>
public sealed class Pointer(int id)
{
    public int Id => id;

    /// <summary>The position in window pixels from the top left corner.</summary>
    public Vector2 At { get; internal set; }

    public bool IsDown { get; internal set; }
    public bool WasPressed { get; internal set; }
    public bool WasReleased { get; internal set; }
}
