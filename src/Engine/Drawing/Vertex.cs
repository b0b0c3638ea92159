using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>One corner as the graphics card reads it. Every shape of the game consists of these 24 bytes times four.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly struct Vertex(Vector2 at, uint spot, uint fill, uint edge, uint how)
{
    public const int SIZE = 24;

    /// <summary>Pixels from the top left of the window.</summary>
    public readonly Vector2 At = at;

    /// <summary>Across and down the page, 0 to 65535 each.</summary>
    public readonly uint Spot = spot;

    public readonly uint Fill = fill;

    /// <summary>Sprites: the colour they flash to, as strongly as it is opaque. Letters and shapes: their rim.</summary>
    public readonly uint Edge = edge;

    /// <summary>One byte each: <see cref="Paint"/>, width of the rim, grey or glow, clip.</summary>
    public readonly uint How = how;

    /// <summary>Writes all of a corner in two stores.</summary>
    /// <param name="vertex">Where to.</param>
    /// <param name="at">Its place.</param>
    /// <param name="rest">Spot, fill, edge and how.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static void Set(ref Vertex vertex, Vector2 at, Vector128<uint> rest)
    {
        ref byte start = ref Unsafe.As<Vertex, byte>(ref vertex);
        Unsafe.WriteUnaligned(ref start, at);
        Unsafe.WriteUnaligned(ref Unsafe.Add(ref start, 8), rest);
    }
}

/// <summary>What the shader does with a quad. Smaller numbers are pages of sprites.</summary>
internal static class Paint
{
    public const int PAGES = 8;
    public const uint LETTER = 8;
    public const uint PLAIN = 9;
    public const uint ELLIPSE = 10;
    public const uint VIGNETTE = 11;
    public const uint STROKE = 12;

    /// <summary>Adds light in place of covering.</summary>
    public const uint GLOW = 255 << 16;

    /// <summary>Without colour. What is grey and glows, glows.</summary>
    public const uint GREY = 128 << 16;

    public static uint Rim(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f) << 8;
}
