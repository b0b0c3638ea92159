using System.Numerics;
using StbTrueTypeSharp;

namespace Engine;

/// <summary>
/// A font with the measures and shapes of its letters. Measures are relative to the text size. Read once per
/// process and never changed, so all hosts share it.
/// </summary>
public sealed class Font
{
    private const int Known = 0x250;

    private readonly StbTrueType.stbtt_fontinfo info;
    private readonly float scale;
    private readonly float[] advances = new float[Known];

    public Font(string name, byte[] file)
    {
        Name = name;
        File = file;
        info = StbTrueType.CreateFont(file, 0) ?? throw new InvalidDataException($"{name} is no TrueType font.");
        scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(info, 1);
        Array.Fill(advances, float.NaN);
        CapHeight = MeasureCapHeight();
    }

    /// <summary>For titles, buttons and numbers.</summary>
    public static Font Display { get; } = Read("LilitaOne");

    /// <summary>For descriptions and lists.</summary>
    public static Font Body { get; } = Read("Nunito-ExtraBold");

    /// <summary>For small numbers, and for texts with a letter that their own font does not have.</summary>
    public static Font Small { get; } = Read("Nunito-Black");

    /// <summary>The fonts of the game.</summary>
    public static IReadOnlyList<Font> All { get; } = [Display, Body, Small];

    public string Name { get; }

    internal byte[] File { get; }

    /// <summary>The height of capital letters, used to centre texts.</summary>
    public float CapHeight { get; }

    public bool Has(int letter) => StbTrueType.stbtt_FindGlyphIndex(info, letter) != 0;

    /// <summary>The distance to the next letter.</summary>
    public float Advance(int letter)
    {
        if ((uint)letter >= Known)
            return MeasureAdvance(letter);

        // Two threads may measure the same letter, with the same result.
        if (float.IsNaN(advances[letter]))
            advances[letter] = MeasureAdvance(letter);

        return advances[letter];
    }

    /// <summary>The change of the distance between two letters. Negative values move them closer together.</summary>
    public float Kerning(int left, int right) => StbTrueType.stbtt_GetCodepointKernAdvance(info, left, right) * scale;

    public override string ToString() => Name;

    /// <summary>Draws a letter as a distance field: 128 on the edge, more inside.</summary>
    internal unsafe LetterPicture Paint(int letter)
    {
        const float STEP = 127f / LetterPicture.MARGIN;
        int width, height, left, top;
        byte* pixels = StbTrueType.stbtt_GetGlyphSDF(
            info, scale * LetterPicture.SIZE, StbTrueType.stbtt_FindGlyphIndex(info, letter), LetterPicture.MARGIN, 128, STEP,
            &width, &height, &left, &top);

        if (pixels == null)
            return LetterPicture.Empty;

        byte[] copy = new ReadOnlySpan<byte>(pixels, width * height).ToArray();
        StbTrueType.stbtt_FreeSDF(pixels, null);
        return new LetterPicture(copy, width, height, new Vector2(left, -top) / LetterPicture.SIZE);
    }

    private unsafe float MeasureAdvance(int letter)
    {
        int advance, bearing;
        StbTrueType.stbtt_GetCodepointHMetrics(info, letter, &advance, &bearing);
        return advance * scale;
    }

    private unsafe float MeasureCapHeight()
    {
        int left, bottom, right, top;
        return StbTrueType.stbtt_GetCodepointBox(info, 'H', &left, &bottom, &right, &top) != 0 ? top * scale : 0.7f;
    }

    private static Font Read(string name)
    {
        using Stream file = typeof(Font).Assembly.GetManifestResourceStream(name + ".ttf")
            ?? throw new FileNotFoundException($"The font {name} is not part of the program.");

        byte[] bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return new Font(name, bytes);
    }
}
