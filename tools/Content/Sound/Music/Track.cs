namespace Content.Sound;

/// <summary>
/// track NAME INSTRUMENT, and where it wants: "pan 0.3", "-6dB", "centre C3" for its chords, "strum 0.01" between their
/// notes, "room 0.2" and "echo 0.75" (beats) for its surroundings, "loose 0.01" for how far it strays from the beat.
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
