using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture with its mipmaps. They are calculated on a background thread, as slow graphics cards would take most
/// of the start-up time.
/// </summary>
public static class MipChain
{
    /// <summary>The number of bytes of a picture with all mipmaps.</summary>
    public static int SizeOf(int width, int height)
    {
        int size = width * height * 4;

        while (width > 1 || height > 1)
        {
            (width, height) = (Half(width), Half(height));
            size += width * height * 4;
        }

        return size;
    }

    public static int LevelsOf(int width, int height) => 1 + (int)Math.Log2(Math.Max(width, height));

    /// <summary>Calculates all smaller levels from the first one.</summary>
    public static void Fill(Span<byte> chain, int width, int height)
    {
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(chain);

        while (width > 1 || height > 1)
        {
            Span<uint> smaller = pixels[(width * height)..];
            Shrink(pixels, smaller, width, height);
            pixels = smaller;
            (width, height) = (Half(width), Half(height));
        }
    }

    private static void Shrink(ReadOnlySpan<uint> from, Span<uint> to, int width, int height)
    {
        // Processes two channels of a pixel at a time, with space between them for the sum of four.
        const uint PAIR = 0x00FF00FF;
        const uint ROUND = 0x00020002;
        int newWidth = Half(width);
        int newHeight = Half(height);
        int next = width > 1 ? 1 : 0;
        int below = height > 1 ? width : 0;

        for (int y = 0; y < newHeight; y++)
        {
            ReadOnlySpan<uint> upper = from.Slice(y * 2 * width, width);
            ReadOnlySpan<uint> lower = from.Slice(y * 2 * width + below, width);
            Span<uint> row = to.Slice(y * newWidth, newWidth);

            for (int x = 0; x < row.Length; x++)
            {
                uint a = upper[x * 2];
                uint b = upper[x * 2 + next];
                uint c = lower[x * 2];
                uint d = lower[x * 2 + next];
                uint even = (a & PAIR) + (b & PAIR) + (c & PAIR) + (d & PAIR) + ROUND;
                uint odd = (a >> 8 & PAIR) + (b >> 8 & PAIR) + (c >> 8 & PAIR) + (d >> 8 & PAIR) + ROUND;
                row[x] = (even >> 2 & PAIR) | (odd >> 2 & PAIR) << 8;
            }
        }
    }

    private static int Half(int size) => Math.Max(size / 2, 1);
}
