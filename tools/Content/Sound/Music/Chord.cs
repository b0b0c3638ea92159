namespace Content.Sound;

/// <summary>A chord such as "Dm9" or "G7/B".</summary>
internal sealed class Chord
{
    private static readonly int[] Letters = [9, 11, 0, 2, 4, 5, 7];

    /// <summary>Semitones above the root, in the order 1 3 5 7 9.</summary>
    private static readonly Dictionary<string, int[]> Qualities = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["69"] = [0, 4, 7, 9, 14],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["add9"] = [0, 4, 7, 12, 14],
        ["madd9"] = [0, 3, 7, 12, 14],
        ["13"] = [0, 4, 7, 10, 21],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["9sus4"] = [0, 5, 7, 10, 14],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
        ["aug"] = [0, 4, 8],
    };

    private readonly int root, bass;
    private readonly int[] steps;

    private Chord(int root, int bass, int[] steps) => (this.root, this.bass, this.steps) = (root, bass, steps);

    public static Chord Parse(RecipeLine line, string text)
    {
        string[] sides = text.Split('/');
        int used = 0;
        int? root = Letter(sides[0], ref used);

        if (root is null || !Qualities.TryGetValue(sides[0][used..], out int[]? steps))
            throw line.Error($"'{text}' is no chord");

        int end = 0;
        int? bass = sides.Length > 1 ? Letter(sides[1], ref end) : root;
        return new Chord(root.Value, bass ?? throw line.Error($"'{sides[1]}' is no bass"), steps);
    }

    /// <summary>A named note such as "F#4": its key, or null.</summary>
    public static int? Key(string text)
    {
        int used = 0;

        if (Letter(text, ref used) is not { } letter || used + 1 != text.Length || !char.IsAsciiDigit(text[used]))
            return null;

        return letter + 12 * (text[used] - '0' + 1);
    }

    /// <summary>The chord's first, third, fifth, seventh or ninth; the root lies within half an octave of the centre.</summary>
    public int? Degree(int degree, int centre)
    {
        int start = Near(root, centre);

        return degree switch
        {
            0 => Near(bass, centre),
            8 => start + 12,
            1 or 3 or 5 or 7 or 9 => degree / 2 < steps.Length ? start + steps[degree / 2] : start + 12,
            _ => null,
        };
    }

    /// <summary>
    /// All notes of the chord, as close to the centre as possible, so that consecutive chords have similar
    /// positions. A chord of five notes leaves the root to the bass.
    /// </summary>
    public IEnumerable<int> Spread(int centre)
    {
        List<int> keys = [.. steps.Skip(steps.Length > 4 ? 1 : 0).Select(step => Near(root + step, centre)).Distinct().Order()];

        // Two adjacent keys are dissonant; the same notes in different octaves are not.
        for (int i = 0; i + 1 < keys.Count; i++)
            if (keys[i + 1] - keys[i] == 1)
                keys[i] += 12;

        return keys.Order();
    }

    /// <summary>Whether a note, as a key, belongs to the chord.</summary>
    public bool Holds(int key) => steps.Any(step => (root + step - key) % 12 == 0);

    /// <summary>Whether a note is dissonant: a semitone above a note of the chord.</summary>
    public bool Rubs(int key) => !Holds(key) && steps.Any(step => (root + step + 1 - key) % 12 == 0);

    private static int Near(int note, int centre) => centre + (((note - centre + 6) % 12 + 12) % 12) - 6;

    private static int? Letter(string text, ref int used)
    {
        if (text.Length == 0 || text[0] is < 'A' or > 'G')
            return null;

        int letter = Letters[text[0] - 'A'];
        used = 1;

        if (text.Length > 1 && text[1] is '#' or 'b' && text.Length > 1)
        {
            letter += text[1] == '#' ? 1 : -1;
            used = 2;
        }

        return letter;
    }
}
