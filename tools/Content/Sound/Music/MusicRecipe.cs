namespace Content.Sound;

/// <summary>
/// music NAME KIND: "tempo 96", "beats 4" to a bar, "swing 0.6 0.5" (where the second of two notes falls, and how many
/// beats such a pair takes), its tracks, its sections and the "order" in which they are played. It is a loop,
/// unless "once 2" ends it, with two seconds for the last notes to fade. "bright 9" raises all above 2 kHz by up to 9 dB.
/// </summary>
internal sealed class MusicRecipe : Recipe
{
    private const float BrightFrom = 2000;
    private const float ClearTune = 6;

    private readonly float tempo = 100, beats = 4, swing = 0.5f, pair = 1, once, bright;
    private readonly List<Track> tracks = [];
    private readonly List<Section> sections = [];
    private readonly List<Section> order = [];

    public MusicRecipe(RecipeLine line, SoundKind kind, IReadOnlyDictionary<string, Instrument> instruments) : base(line, kind)
    {
        line.EndsAfter(3);

        foreach (RecipeLine below in line.Below)
            switch (below.Word)
            {
                case "tempo":
                    tempo = below.Number(1);
                    break;
                case "beats":
                    beats = below.Number(1);
                    break;
                case "swing":
                    (swing, pair) = (below.Number(1), below.Number(2, 1));
                    break;
                case "once":
                    once = below.Number(1);
                    break;
                case "bright":
                    bright = below.Number(1);
                    break;
                case "track":
                    tracks.Add(new Track(below, instruments));
                    break;
                case "section":
                    sections.Add(new Section(below));
                    break;

                case "order":
                    for (int word = 1; word < below.Count; word++)
                        order.Add(sections.Find(section => section.Name == below[word]) ?? throw below.Error($"there is no section '{below[word]}'"));

                    break;

                default:
                    throw below.Error($"music knows tempo, beats, swing, once, bright, track, section and order, not '{below.Word}'");
            }

        foreach ((string track, RecipeLine part) in sections.SelectMany(static section => section.Tracks))
            if (!tracks.Exists(known => known.Name == track))
                throw part.Error($"there is no track '{track}'");

        if (order.Count == 0)
            throw line.Error("the music has no 'order' of sections");

        // Parses all patterns once, so that mistakes are found before the rendering.
        foreach (Track track in tracks)
            Notes(track, order);
    }

    public override string Source => base.Source + string.Concat(tracks.Select(static track => track.Instrument.Source));
    public override float Tolerance => 1;

    public override float Measure(float[][] channels) =>
        once > 0 ? LoudnessMeter.Moment(channels) : LoudnessMeter.Lasting(channels);

    protected override Recording Make()
    {
        float[][] channels = Mix(tracks, order);

        foreach (Track track in tracks)
            track.Instrument.Forget();

        foreach (float[] channel in channels)
            Brighten(channel);

        return new(once == 0 ? StartQuietly(channels) : channels, Loops: once == 0);
    }

    /// <summary>The loudness of each track alone.</summary>
    public IEnumerable<(string Track, float Loudness)> Balance() =>
        tracks.Select(track => (track.Name, LoudnessMeter.Lasting(Mix([track], order))));

    /// <summary>How far the tunes of each section stand above all that sounds with them, in dB. Of two tunes at once, one may be the second voice.</summary>
    public IEnumerable<(string Section, string Track, float Above)> Tunes() =>
        from section in sections
        from track in tracks
        where section.Tunes.Contains(track.Name)
        let notes = section.Notes(track, beats).Select(note => (Start: SampleAt(note.Start), End: SampleAt(note.Start + note.Length), Numbers.Frequency(note.Key)))
        select (section.Name, track.Name, TuneMeter.Above(Mix([track], [section]), Mix(tracks.Where(other => other != track), [section]), notes));

    /// <summary>The sections in which no tune can be followed, as the other tracks are as loud at its pitches.</summary>
    public IEnumerable<string> CoveredTunes() =>
        from tune in Tunes().GroupBy(static tune => tune.Section)
        let best = tune.MaxBy(static tune => tune.Above)
        where best.Above < ClearTune
        select $"{Name} {best.Section}: {best.Track} is only {best.Above:0.0} dB above the rest";

    /// <summary>
    /// Finds simultaneous notes that are a semitone or a minor ninth apart for half a beat, and long notes that are dissonant with
    /// the chord. Most are mistakes.
    /// </summary>
    public IEnumerable<string> Rubs()
    {
        foreach (Section section in sections)
        {
            List<(Track Track, Note Note)> notes = [.. tracks
                .Where(static track => track.Instrument.HasPitch)
                .SelectMany(track => section.Notes(track, beats).Select(note => (track, note)))];

            foreach ((Track track, Note note) in notes)
            {
                if (note.Length >= 1 && section.ChordAt(note.Start, beats)?.Rubs(note.Key) == true)
                    yield return Place(section, note, $"{track.Name} against the chord");

                foreach ((Track other, Note low) in notes)
                    if (note.Key > low.Key && (note.Key - low.Key) % 12 == 1
                        && Math.Min(note.Start + note.Length, low.Start + low.Length) - Math.Max(note.Start, low.Start) >= 0.5f)
                        yield return Place(section, note, $"{track.Name} against {other.Name}");
            }
        }
    }

    private string Place(Section section, Note note, string what) =>
        $"{Name} {section.Name}, bar {(int)(note.Start / beats) + 1}, beat {note.Start % beats + 1:0.##}: {what}";

    private float[][] Mix(IEnumerable<Track> playing, List<Section> played)
    {
        Mixer mixer = new(Numbers.Samples(played.Sum(static section => section.Bars) * beats * 60 / tempo + once), tempo, isLoop: once == 0);

        foreach (Track track in playing)
        {
            List<Note> notes = Notes(track, played);
            Played[] sounds = new Played[notes.Count];
            Parallel.For(0, notes.Count, i => sounds[i] = Play(track, notes, i));
            mixer.Add(track, sounds);
        }

        return mixer.Finish();
    }

    private List<Note> Notes(Track track, List<Section> played)
    {
        List<Note> notes = [];
        float start = 0;

        foreach (Section section in played)
        {
            notes.AddRange(section.Notes(track, beats).Select(note => note with { Start = note.Start + start }));
            start += section.Bars * beats;
        }

        return notes;
    }

    /// <summary>Small random differences in timing and strength, as in human playing.</summary>
    private Played Play(Track track, List<Note> notes, int number)
    {
        Note note = notes[number];
        Grain grain = new(Numbers.Seed(track.Name) + (uint)number * 7919);
        grain.Next();
        float stray = grain.Next() * track.Loose, start = Swung(note.Start) * 60 / tempo;
        float held = Swung(note.Start + note.Length) * 60 / tempo - start;
        float strength = note.Strength * (1 + 0.1f * grain.Next()) * (note.Start % 1 < 0.01f ? 1 : 0.93f);

        int finger = 0;

        while (finger < number && notes[number - finger - 1].Start == note.Start)
            finger++;

        return new Played(
            Numbers.Samples(start + stray + track.Strum * finger),
            track.Instrument.Play(note.Key, strength, held * 0.96f, number),
            MathF.Pow(strength, 1.4f));
    }

    /// <summary>Adds what lies above the corner frequency. The first round settles the filter at the end of a loop.</summary>
    private void Brighten(float[] channel)
    {
        if (bright == 0)
            return;

        float more = Numbers.Gain(bright) - 1, pace = 1 - MathF.Exp(-2 * MathF.PI * BrightFrom / Numbers.RATE), low = 0;

        foreach (float sample in channel)
            low += (sample - low) * pace;

        for (int i = 0; i < channel.Length; i++)
        {
            low += (channel[i] - low) * pace;
            channel[i] += (channel[i] - low) * more;
        }
    }

    /// <summary>The first samples of a file are stored coarsely, which would tick at each return of a loop that begins loudly.</summary>
    private static float[][] StartQuietly(float[][] channels)
    {
        int start = Enumerable.Range(0, Numbers.Samples(0.05f)).MinBy(i => channels.Max(channel => MathF.Abs(channel[i])));
        return [.. channels.Select(channel => (float[])[.. channel[start..], .. channel[..start]])];
    }

    private int SampleAt(float beat) => Numbers.Samples(Swung(beat) * 60 / tempo);

    private float Swung(float beat)
    {
        float first = MathF.Floor(beat / pair) * pair, part = (beat - first) / pair;
        return first + pair * (part < 0.5f ? part * 2 * swing : swing + (part - 0.5f) * 2 * (1 - swing));
    }
}
