/*
 * Parses the pattern lines of a section once, then yields notes on demand, timed in beats from the
 * section's own start. Each pattern gets ChordAt as a callback, so degrees follow the chord at
 * their position.
 */
namespace Content.Sound;

/// <summary>section NAME BARS: its chords and what each track plays to them.</summary>
internal sealed class Section
{
    private readonly Pattern? chords;
    private readonly List<(Pattern Pattern, RecipeLine Line)> parts = [];

    public Section(RecipeLine line)
    {
        Name = line[1];
        Bars = (int)line.Number(2);
        line.EndsAfter(3);

        foreach (RecipeLine below in line.Below)
        {
            Pattern pattern = new(below);

            // A pattern repeats until the section is full, so its last round must end there: 4
            // bars fit into 8, but 3 leave 2 over.
            if (Bars % pattern.Bars != 0)
                throw below.Error($"{pattern.Bars} bars do not fill {Bars}");

            if (below.Word == "chords")
                chords = pattern;
            else
                parts.Add((pattern, below));
        }
    }

    public string Name { get; }
    public int Bars { get; }

    public IEnumerable<(string Track, RecipeLine Line)> Tracks => parts.Select(static part => (part.Line.Word, part.Line));

    public IEnumerable<string> Tunes => parts.Where(static part => part.Pattern.IsTune).Select(static part => part.Line.Word);

    /// <summary>
    /// Lines of the same track are played out one after another, so starts can step back between
    /// them.
    /// </summary>
    public IEnumerable<Note> Notes(Track track, float beats) => parts
        .Where(part => part.Line.Word == track.Name)
        .SelectMany(part => part.Pattern.Play(Bars, beats, track.Centre, at => ChordAt(at, beats)));

    public Chord? ChordAt(float beat, float beats) => chords?.ChordAt(beat / beats);
}
