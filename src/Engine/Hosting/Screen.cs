using System.Numerics;

namespace Engine;

/// <summary>Static access to the window's size and state, which are also defined without a window.</summary>
public static class Screen
{
    /// <summary>In pixels.</summary>
    public static Vector2 Size => Host.Current.Window.Size;

    public static float Aspect => Size.X / Size.Y;
}
