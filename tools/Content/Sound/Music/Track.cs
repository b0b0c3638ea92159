namespace Content.Sound;

/// <summary>
/// track NAME INSTRUMENT, with options: "pan 0.3", "-6dB", "centre C3" for its chords, "strum 0.01" between their
/// notes, "room 0.2" for reverb, "echo 0.75" in beats, and "loose 0.01" for random deviations from the beat.
/// </summary>
internal sealed class Track
{
    private readonly float gain;
    private readonly Lazy<float> evenness;

    public Track(RecipeLine line, IReadOnlyDictionary<string, Instrument> instruments)
    {
        gain = line.TakeGain();
        Pan = line.Take("pan", 0);
        Room = line.Take("room", 0.12f);
        Echo = line.Take("echo", 0);
        Strum = line.Take("strum", 0);
        Loose = line.Take("loose", 0.006f);
        Centre = (int)line.Take("centre", 60);
        Name = line[1];
        line.EndsAfter(3);

        Instrument = instruments.TryGetValue(line[2], out Instrument? instrument)
            ? instrument : throw line.Error($"there is no instrument '{line[2]}'");
        evenness = new Lazy<float>(() => Instrument.Evenness(Centre));
    }

    public string Name { get; }
    public Instrument Instrument { get; }
    public float Gain => gain * evenness.Value;
    public float Pan { get; }
    public float Room { get; }
    public float Echo { get; }
    public float Strum { get; }
    public float Loose { get; }
    public int Centre { get; }
}
