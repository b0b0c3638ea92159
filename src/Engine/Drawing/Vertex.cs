using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// A corner of a quad in the format of the graphics card. Every shape of the game consists of four such corners
/// with 24 bytes each.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly struct Vertex(Vector2 at, uint texCoord, uint fill, uint edge, uint mode)
{
    public const int SIZE = 24;

    /// <summary>Window pixels from the top left.</summary>
    public readonly Vector2 At = at;

    /// <summary>Texture coordinates, 0 to 65535 across the page.</summary>
    public readonly uint TexCoord = texCoord;

    public readonly uint Fill = fill;

    /// <summary>
    /// For sprites: the blended colour, with its strength as opacity. For letters and shapes: the colour of the
    /// edge.
    /// </summary>
    public readonly uint Edge = edge;

    /// <summary>One byte each: <see cref="Paint"/>, width of the edge, greyscale or glow, clip.</summary>
    public readonly uint Mode = mode;

    /// <summary>Writes a whole corner with two stores.</summary>
    /// <param name="vertex">The corner to write.</param>
    /// <param name="at">Its position.</param>
    /// <param name="rest">The other fields: TexCoord, Fill, Edge and Mode.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static void Set(ref Vertex vertex, Vector2 at, Vector128<uint> rest)
    {
        ref byte start = ref Unsafe.As<Vertex, byte>(ref vertex);
        Unsafe.WriteUnaligned(ref start, at);
        Unsafe.WriteUnaligned(ref Unsafe.Add(ref start, 8), rest);
    }
}

/// <summary>How the shader draws a quad. Smaller numbers are pages of sprites.</summary>
internal static class Paint
{
    public const int PAGES = 8;
    public const uint LETTER = 8;
    public const uint PLAIN = 9;
    public const uint ELLIPSE = 10;
    public const uint VIGNETTE = 11;
    public const uint STROKE = 12;

    /// <summary>Additive blending.</summary>
    public const uint GLOW = 255 << 16;

    /// <summary>Greyscale. Glow takes precedence over it.</summary>
    public const uint GREY = 128 << 16;

    public static uint Rim(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f) << 8;
}
