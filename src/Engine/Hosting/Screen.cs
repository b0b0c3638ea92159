using System.Numerics;

namespace Engine;

/// <summary>Static access to the window's size and state, which are also defined without a window.</summary>
public static class Screen
{
    /// <summary>In pixels.</summary>
    public static Vector2 Size => Host.Current.Window.Size;

    public static float Aspect => Size.X / Size.Y;

    /// <summary>The area without notches and rounded corners, in pixels from the top left: x, y, width, height.</summary>
    public static Vector4 SafeArea => Host.Current.Window.SafeArea;

    /// <summary>The display's refresh rate in frames per second.</summary>
    public static int RefreshRate => Host.Current.Window.RefreshRate;
}
