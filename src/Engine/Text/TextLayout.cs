using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A text with the positions of its letters, which are only calculated when it changes. It needs no window, so
/// results are the same everywhere.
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

    /// <summary>The width in design pixels at which text wraps or shrinks.</summary>
    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    public float MaxHeight { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>Whether to wrap lines that are too long.</summary>
    public bool Wraps { get; set => Change(ref field, value); }

    /// <summary>Whether to show colour tags as text, for texts written by players.</summary>
    public bool IsPlain { get; set => Change(ref field, value); }

    /// <summary>Whether to reduce the text size until the text fits its maximum width and height.</summary>
    public bool Shrinks { get; set => Change(ref field, value); }

    /// <summary>The alignment in its area: 0 is left and bottom, 0.5 centred, 1 right and top.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>The original text with its tags.</summary>
    public ReadOnlySpan<char> Text => text.AsSpan(0, length);

    /// <summary>The size in design pixels, without the outline.</summary>
    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
    }

    /// <summary>The factor by which the text was reduced to fit.</summary>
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

    /// <summary>Incremented each time the letters are positioned.</summary>
    internal int Version { get; private set; }

    /// <summary>The versions of the text and the letter page for which the letters' cells are valid.</summary>
    internal (int Text, object? Page) CellVersion { get; set; }

    internal Span<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    internal ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Sets the text. Setting the same text again only costs a comparison.</summary>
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

    /// <summary>
    /// The start of a letter in design pixels from the start of its line. The end of the text has a position, too.
    /// </summary>
    public float XOf(int letter)
    {
        Refresh();
        float unit = Style.Size * Scale;
        return letter < letters.Count ? letters[letter].X * unit : lines.Count > 0 ? lines[^1].Width * unit : 0;
    }

    /// <summary>The index of the letter after a cursor at this position. Only for single-line texts.</summary>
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

    /// <summary>Splits the text into letters with their colours.</summary>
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
        // A tolerance, so that a text fits the width that was measured for it.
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

/// <summary>A letter in its line. Positions are relative to the text size.</summary>
internal struct PlacedLetter
{
    public int Letter;
    public float X;
    public Color? Color;
    public LetterPage.Cell? Cell;
}

/// <summary>A range of letters. The end is exclusive.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);
