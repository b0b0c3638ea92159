/*
 * Fills a chain of mipmaps from a striped picture and checks the number of levels, the colour of
 * the last pixel and that no pixel stays empty.
 */
using System.Runtime.InteropServices;

namespace Engine.Tests;

public class MipChainTests
{
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(4, 4, 3)]
    [InlineData(5, 2, 3)]
    [InlineData(2048, 1085, 12)]
    public void Each_mipmap_averages_the_previous_level(int width, int height, int levels)
    {
        byte[] chain = new byte[MipChain.SizeOf(width, height)];
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(chain.AsSpan());

        // Columns of two colours, whose mean is the same in every smaller picture.
        for (int i = 0; i < width * height; i++)
            pixels[i] = i % width % 2 == 0 ? 0xFF_40_80_00 : 0xFF_20_00_FE;

        MipChain.Fill(chain, width, height);

        Assert.Equal(levels, MipChain.LevelsOf(width, height));
        // Channel by channel, 40 and 20 give 30, 80 and 00 give 40, 00 and FE give 7F. A single
        // column has nothing to mix with.
        Assert.Equal(width == 1 ? 0xFF_40_80_00 : 0xFF_30_40_7F, pixels[^1]);
        Assert.DoesNotContain(0u, pixels.ToArray());
    }
}
