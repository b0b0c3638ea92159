/*
 * Supplies a sprite, its page and the pattern, which is also painted over pages whose file cannot
 * be read.
 */
using System.Numerics;

namespace Engine;

/// <summary>The conspicuous chequered square that replaces a missing sprite.</summary>
internal static class Placeholder
{
    private const int Size = 64;
    private const int Field = 16;

    /// <summary>
    /// The offset of -32 centres the 64 unit square on the origin.
    /// </summary>
    public static Sprite Create(string name, AtlasPage page) => new(name, page, 0, 0, Size, Size, scale: 1)
    {
        Offset = new Vector2(-Size / 2),
    };

    /// <summary>
    /// Has no File, so unpacking this page paints the pattern.
    /// </summary>
    public static AtlasPage CreatePage(int number) => new()
    {
        Number = number,
        Group = PageKeeper.COMMON,
        Width = Size,
        Height = Size,
    };

    public static void Paint(Span<byte> pixels, int width)
    {
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            // Pixel 16 of the first row is in field 1 + 0, which is odd and so dark.
            bool isBright = (i % width / Field + i / width / Field) % 2 == 0;
            pixels[i * 4] = isBright ? (byte)255 : (byte)20;
            pixels[i * 4 + 1] = 0;
            pixels[i * 4 + 2] = isBright ? (byte)220 : (byte)20;
            pixels[i * 4 + 3] = 255;
        }
    }
}
