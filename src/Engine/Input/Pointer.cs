using System.Numerics;

namespace Engine;

/// <summary>A finger on the window, or the mouse, which counts as finger 0 while its button is down.</summary>
public sealed class Pointer(int id)
{
    public int Id => id;

    /// <summary>In pixels of the window, from its top left corner.</summary>
    public Vector2 At { get; internal set; }

    public bool IsDown { get; internal set; }
    public bool WasPressed { get; internal set; }
    public bool WasReleased { get; internal set; }
}
