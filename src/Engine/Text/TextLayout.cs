using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A text with the places of its letters, kept as long as nothing about it changes. It needs no window: what it measures
/// is the same everywhere.
/// </summary>
public sealed class TextLayout
{
    private const float Smallest = 0.4f;

    private readonly List<PlacedLetter> letters = [];
    private readonly List<TextLine> lines = [];
    private char[] text = [];
    private int length;
    private bool isStale = true;
    private Vector2 size;

    public TextLayout(TextStyle? style = null) => Style = style ?? TextStyle.Body;

    public TextStyle Style { get; set => Change(ref field, value); }

    /// <summary>Where lines end and shrinking starts, in design pixels.</summary>
    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    public float MaxHeight { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>Begins a new line where one would grow too wide.</summary>
    public bool Wraps { get; set => Change(ref field, value); }

    /// <summary>Shows colour marks as they stand: for what players type.</summary>
    public bool IsPlain { get; set => Change(ref field, value); }

    /// <summary>Becomes smaller until it fits into its greatest width and height.</summary>
    public bool Shrinks { get; set => Change(ref field, value); }

    /// <summary>Where the text stands in its area: 0 left and bottom, 0.5 middle, 1 right and top.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>The letters as they were given, marks included.</summary>
    public ReadOnlySpan<char> Text => text.AsSpan(0, length);

    /// <summary>Design pixels, without the outline.</summary>
    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
    }

    /// <summary>How much smaller than its style the text is.</summary>
    public float Scale
    {
        get
        {
            Refresh();
            return field;
        }
        private set;
    } = 1;

    /// <summary>The font it is set in: that of the style, or the fallback font if a letter is missing there.</summary>
    public Font Font
    {
        get
        {
            Refresh();
            return field;
        }
        private set;
    } = Font.Display;

    /// <summary>How often letters were placed; stays the same while a text does.</summary>
    internal int Version { get; private set; }

    /// <summary>For which versions of text and letter page the letters know their cells.</summary>
    internal (int Text, int Page) CellVersion { get; set; } = (-1, -1);

    internal Span<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    internal ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Takes over a text; costs a comparison while it is the same.</summary>
    public void Set(ReadOnlySpan<char> letters)
    {
        if (letters.SequenceEqual(Text))
            return;

        if (text.Length < letters.Length)
            text = new char[Math.Max(letters.Length, text.Length * 2)];

        letters.CopyTo(text);
        length = letters.Length;
        isStale = true;
    }

    public void Set(Phrase phrase) => Set(phrase.Letters);

    /// <summary>Where a letter begins, in design pixels from the start of its line; the end of the text has a place too.</summary>
    public float XOf(int letter)
    {
        Refresh();
        float unit = Style.Size * Scale;
        return letter < letters.Count ? letters[letter].X * unit : lines.Count > 0 ? lines[^1].Width * unit : 0;
    }

    /// <summary>The letter before which a cursor stands that was put there, in a text of one line.</summary>
    public int LetterAt(float x)
    {
        int letter = 0;

        while (letter < letters.Count && (XOf(letter) + XOf(letter + 1)) / 2 < x)
            letter++;

        return letter;
    }

    private void Change<T>(ref T field, T value)
    {
        isStale |= !EqualityComparer<T>.Default.Equals(field, value);
        field = value;
    }

    private void Refresh()
    {
        if (!isStale)
            return;

        isStale = false;
        Version++;
        Font = Style.Font;
        Read();

        if (!HasAll(Font))
            Font = Font.Small;

        Scale = 1;
        Place();

        if (!Shrinks)
            return;

        if (!Wraps)
        {
            Scale = Math.Clamp(Math.Min(MaxWidth / size.X, MaxHeight / size.Y), Smallest, 1);
            size *= Scale;
            return;
        }

        while ((size.X > MaxWidth || size.Y > MaxHeight) && Scale > Smallest)
        {
            Scale *= 0.95f;
            Place();
        }
    }

    /// <summary>Takes the letters out of the text, each with its colour.</summary>
    private void Read()
    {
        letters.Clear();
        Color? color = null;
        Span<Color?> outer = stackalloc Color?[8];
        int depth = 0;

        for (int i = 0; i < length; i++)
        {
            if (text[i] == '<' && !IsPlain && TextColors.TryRead(text.AsSpan(i, length - i), out int mark, out Color? named))
            {
                if (named is null)
                    color = depth > 0 ? outer[--depth] : null;
                else if (depth < outer.Length)
                    (outer[depth++], color) = (color, named);

                i += mark - 1;
                continue;
            }

            int letter = text[i];

            if (char.IsHighSurrogate(text[i]) && i + 1 < length && char.IsLowSurrogate(text[i + 1]))
                letter = char.ConvertToUtf32(text[i], text[++i]);

            if (letter != '\r')
                letters.Add(new PlacedLetter { Letter = letter, Color = color });
        }
    }

    private bool HasAll(Font font)
    {
        foreach (ref readonly PlacedLetter placed in Letters)
        {
            if (placed.Letter > ' ' && !font.Has(placed.Letter))
                return false;
        }

        return true;
    }

    private void Place()
    {
        lines.Clear();
        Span<PlacedLetter> all = Letters;
        float pixels = Style.Size * Scale;
        // A hair more, so that a text fits into the width that was measured for it.
        float limit = Wraps ? MaxWidth / pixels + 1e-4f : float.PositiveInfinity;
        int start = 0;
        int word = 0;
        float wordWidth = 0;
        float x = 0;

        for (int i = 0; i < all.Length; i++)
        {
            int letter = all[i].Letter;

            if (letter == '\n')
            {
                lines.Add(new TextLine(start, i, x));
                (start, word, x) = (i + 1, i + 1, 0);
                continue;
            }

            if (i > start)
                x += Font.Kerning(all[i - 1].Letter, letter);

            float advance = Font.Advance(letter);

            if (x + advance > limit && letter != ' ' && i > start)
            {
                bool isWordTooLong = word == start;
                lines.Add(isWordTooLong ? new TextLine(start, i, x) : new TextLine(start, word, wordWidth));
                start = word = isWordTooLong ? i : word;
                float shift = start < i ? all[start].X : x;

                for (int moved = start; moved < i; moved++)
                    all[moved].X -= shift;

                x -= shift;
            }

            all[i].X = x;

            if (letter == ' ')
            {
                if (i > start && all[i - 1].Letter != ' ')
                    wordWidth = x;

                word = i + 1;
            }

            x += advance;
        }

        lines.Add(new TextLine(start, all.Length, x));
        float width = 0;

        foreach (TextLine line in lines)
            width = Math.Max(width, line.Width);

        size = new Vector2(width, lines.Count * Style.LineHeight) * pixels;
    }
}

/// <summary>A letter in its line; places are in parts of the text's size.</summary>
internal struct PlacedLetter
{
    public int Letter;
    public float X;
    public Color? Color;
    public LetterPage.Cell? Cell;
}

/// <summary>A row of letters, the end not included.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);
