using System.Numerics;

namespace Engine;

/// <summary>The loud chequered square that stands where a sprite is missing.</summary>
internal static class Placeholder
{
    private const int SIZE = 64;
    private const int FIELD = 16;

    public static Sprite Create(string name, AtlasPage page) => new(name, page, 0, 0, SIZE, SIZE, scale: 1)
    {
        Offset = new Vector2(-SIZE / 2),
    };

    public static AtlasPage CreatePage(int number) => new()
    {
        Number = number,
        Group = PageKeeper.COMMON,
        Width = SIZE,
        Height = SIZE,
    };

    public static void Paint(Span<byte> pixels, int width)
    {
        for (int i = 0; i < pixels.Length / 4; i++)
        {
            bool isBright = (i % width / FIELD + i / width / FIELD) % 2 == 0;
            pixels[i * 4] = isBright ? (byte)255 : (byte)20;
            pixels[i * 4 + 1] = 0;
            pixels[i * 4 + 2] = isBright ? (byte)220 : (byte)20;
            pixels[i * 4 + 3] = 255;
        }
    }
}
