namespace Content.Sound;

/// <summary>A note of a track: position and length in beats, keys, and strength.</summary>
internal readonly record struct Note(float Start, float Length, int Key, float Strength);

/// <summary>
/// Bars between "|", each shared evenly by its words: a note (C#5), a degree of the chord (1 3 5 7 9, 8 is the octave,
/// 0 the chord's bass; ' and , move it by octaves), "c" the whole chord, "x" a drum, "-" goes on, "." rests, "%" repeats
/// the last bar, "[a b]" shares one place. "!" behind a note is strong, "?" is soft.
/// </summary>
internal sealed class Pattern
{
    private const int Drum = 60;

    private readonly List<List<(float Start, float Length, string Word)>> bars = [];
    private readonly RecipeLine line;

    public Pattern(RecipeLine line)
    {
        this.line = line;

        foreach (string bar in line.Text[line.Word.Length..].Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            List<string> words = [.. bar.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries)];

            if (words is [])
                continue;

            if (words is ["%"])
            {
                bars.Add(bars.Count > 0 ? bars[^1] : throw line.Error("there is no bar before '%'"));
                continue;
            }

            List<(float, float, string)> places = [];
            int at = 0;
            Share(words, ref at, 0, 1, places);
            bars.Add(places);
        }

        if (bars.Count == 0)
            throw line.Error($"'{line.Word}' has no bars");
    }

    public int Bars => bars.Count;

    /// <summary>Tunes are written in named notes, accompaniments in degrees of the chords.</summary>
    public bool IsTune => bars.Exists(static bar => bar.Exists(static place => Chord.Key(place.Word.TrimEnd('!', '?')) != null));

    /// <summary>The notes of a section. The pattern is repeated until the section is full.</summary>
    public IEnumerable<Note> Play(int count, float beats, int centre, Func<float, Chord?> chordAt)
    {
        List<Note> held = [];

        for (int bar = 0; bar < count; bar++)
            foreach ((float start, float length, string word) in bars[bar % bars.Count])
            {
                float at = (bar + start) * beats, lasts = length * beats;

                if (word == "-")
                {
                    for (int i = 0; i < held.Count; i++)
                        held[i] = held[i] with { Length = at + lasts - held[i].Start };

                    continue;
                }

                foreach (Note note in held)
                    yield return note;

                held.Clear();

                if (word != ".")
                    held.AddRange(Keys(word.TrimEnd('!', '?'), centre, chordAt(at)).Select(key => new Note(at, lasts, key, Strength(word))));
            }

        foreach (Note note in held)
            yield return note;
    }

    /// <summary>The chord at a position in bars, if this is a pattern of chords.</summary>
    public Chord ChordAt(float bar)
    {
        List<(float Start, float Length, string Word)> places = bars[(int)bar % bars.Count];
        float within = bar - MathF.Floor(bar) + 0.001f;
        return Chord.Parse(line, places.Last(place => place.Start <= within).Word);
    }

    private static float Strength(string word) => word[^1] switch { '!' => 0.95f, '?' => 0.45f, _ => 0.7f };

    private IEnumerable<int> Keys(string word, int centre, Chord? chord)
    {
        if (word == "x")
            return [Drum];

        if (Chord.Key(word) is { } key)
            return [key];

        int octave = 12 * (word.Count(static letter => letter == '\'') - word.Count(static letter => letter == ','));
        string rest = word.TrimEnd('\'', ',');

        bool isDegree = rest.Length == 1 && char.IsAsciiDigit(rest[0]);

        if (chord == null && (rest == "c" || isDegree))
            throw line.Error($"'{word}' needs chords in its section");

        if (rest == "c")
            return chord!.Spread(centre + octave);

        if (isDegree && chord!.Degree(rest[0] - '0', centre) is { } degree)
            return [degree + octave];

        throw line.Error($"'{word}' is no note");
    }

    private void Share(List<string> words, ref int at, float start, float length, List<(float, float, string)> places)
    {
        List<Action<float, float>> parts = [];

        while (at < words.Count && words[at] != "]")
        {
            string word = words[at++];

            if (word != "[")
            {
                parts.Add((from, lasts) => places.Add((from, lasts, word)));
                continue;
            }

            int open = at, depth = 1;

            while (depth > 0)
            {
                if (at == words.Count)
                    throw line.Error("'[' is never closed");

                depth += words[at++] switch { "[" => 1, "]" => -1, _ => 0 };
            }

            parts.Add((from, lasts) =>
            {
                int inside = open;
                Share(words, ref inside, from, lasts, places);
            });
        }

        for (int i = 0; i < parts.Count; i++)
            parts[i](start + length * i / parts.Count, length / parts.Count);
    }
}
