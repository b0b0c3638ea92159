/*
 * Exercises TextLayout and Phrase: wrapping, shrinking, font fallback, colour tags, cursor lookup
 * and text building without allocation. Most tests set a text on a layout in the Plain style and
 * then read measured results. LinesOf turns the laid-out letters back into strings, so that line
 * breaks can be compared as text.
 */
using System.Numerics;

namespace Engine.Tests;

public class TextTests
{
    /// <summary>
    /// With a size of 100 and a line height of 1, each unshrunk line is 100 high, so Size.Y / 100
    /// is the number of lines.
    /// </summary>
    private static readonly TextStyle Plain = new() { Size = 100, LineHeight = 1 };

    /// <summary>
    /// A bar in the expected text marks a line break. A word wider than the limit is split, as in
    /// "aaaaaaa", and tags take up no width.
    /// </summary>
    [Theory]
    [InlineData("one two three", 1e9f, "one two three")]
    [InlineData("one two three", 480, "one two|three")]
    [InlineData("one two three", 250, "one|two|three")]
    [InlineData("one\ntwo", 1e9f, "one|two")]
    [InlineData("one  two", 250, "one|two")]
    [InlineData("aaaaaaa", 200, "aaa|aaa|a")]
    [InlineData("<color=red>one two</color> three", 480, "one two|three")]
    public void Lines_wrap_between_words_if_possible(string text, float width, string lines)
    {
        TextLayout layout = new(Plain) { Wraps = true, MaxWidth = width };
        layout.Set(text);

        Assert.Equal(lines.Count(letter => letter == '|') + 1, layout.Size.Y / 100, 0.001f);
        Assert.Equal(lines, string.Join('|', LinesOf(layout)));
        Assert.True(layout.Size.X <= width);
    }

    [Fact]
    public void A_text_shrinks_until_it_fits()
    {
        TextLayout line = new(Plain) { Shrinks = true, MaxWidth = 300 };
        line.Set("far too long");
        Assert.Equal(300, line.Size.X, 0.1f);

        TextLayout block = new(Plain) { Shrinks = true, Wraps = true, MaxWidth = 400, MaxHeight = 200 };
        block.Set("far too long to stand on two lines of this size");
        // The height may reach MaxHeight, two unshrunk lines, but the text needs a scale below 1
        // to get there.
        Assert.InRange(block.Size.Y, 100, 200);
        Assert.InRange(block.Scale, 0.4f, 0.95f);
    }

    /// <summary>
    /// The layout has one font for its whole text, so a single missing letter moves all of it to
    /// the fallback.
    /// </summary>
    [Theory]
    [InlineData("Straße 12", "LilitaOne")]
    [InlineData("Привет", "Nunito-Black")]
    [InlineData("Việt Nam", "Nunito-Black")]
    public void Text_with_a_missing_letter_uses_the_fallback_font(string text, string font)
    {
        TextLayout layout = new(Plain);
        layout.Set(text);

        Assert.Equal(font, layout.Font.Name);
    }

    [Fact]
    public void Colour_tags_apply_to_the_letters_between_them()
    {
        using Host host = new();
        TextLayout layout = new(Plain);
        layout.Set("a<color=#FF0000>b<color=green>c</color>d</color>e<color=nonsense>f</color> <5>");

        Assert.Equal("abcdef <5>", LinesOf(layout).Single());
        // A closing tag returns to the enclosing colour, so d is red again after the green c.
        // Named colours come from the engine's own palette, null means untagged, and an unknown
        // name gives white and a log line.
        Assert.Equal([null, new Color(255, 0, 0), Color.Hex("8DF06A"), new Color(255, 0, 0), null, Color.White],
            layout.Letters[..6].ToArray().Select(letter => letter.Color));
        Assert.Contains(host.Log.Lines, line => line.Text.Contains("nonsense"));

        layout.IsPlain = true;
        Assert.StartsWith("a<color", LinesOf(layout).Single());
    }

    [Fact]
    public void Unchanged_text_needs_no_layout_and_allocates_nothing()
    {
        TextLayout layout = new(Plain);
        // A static lambda captures nothing, so calling it adds no allocation of its own to the
        // measurement. The first Set stays outside the measured part because it has to do the
        // layout.
        Func<Phrase> text = static () => $"{Math.Abs(-1240):N0} / {2.5f:0.0} {"gold"}";
        layout.Set(text());
        Vector2 size = layout.Size;
        int version = layout.Version;
        long before = GC.GetAllocatedBytesForCurrentThread();

        for (int i = 0; i < 100; i++)
            layout.Set(text());

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(size, layout.Size);
        Assert.Equal(version, layout.Version);
        Assert.Equal("1,240 / 2.5 gold", layout.Text.ToString());
    }

    [Fact]
    public void Phrases_can_contain_phrases()
    {
        // Each inner phrase is built while the outer one is still being put together, so their
        // contents must not mix.
        static Phrase Inner(int depth) => depth == 0 ? (Phrase)"." : $"({depth}{Inner(depth - 1)})";

        Assert.Equal("(3(2(1.)))", Inner(3).ToString());
        Assert.Equal(new string('x', 500), ((Phrase)$"{new string('x', 250)}{new string('x', 250)}").ToString());
    }

    [Fact]
    public void Cursor_position_maps_to_the_nearest_gap_between_letters()
    {
        TextLayout layout = new(Plain);
        layout.Set("Wil");

        // One unit right of a gap is still nearest to that gap. Index 3 is the gap after the last
        // letter, where positions far to the right end up too.
        Assert.Equal([0, 1, 2, 3], Enumerable.Range(0, 4).Select(letter => layout.LetterAt(layout.XOf(letter) + 1)));
        Assert.Equal(3, layout.LetterAt(9999));
    }

    private static IEnumerable<string> LinesOf(TextLayout layout)
    {
        // Reading Size brings the layout up to date before Lines and Letters are used.
        _ = layout.Size;
        List<string> lines = [];

        // Trimming drops the spaces left at a wrap, so expected lines need not contain them.
        foreach (TextLine line in layout.Lines)
            lines.Add(string.Concat(layout.Letters[line.Start..line.End].ToArray().Select(letter => char.ConvertFromUtf32(letter.Letter))).Trim());

        return lines;
    }
}
