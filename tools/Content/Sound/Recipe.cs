namespace Content.Sound;

/// <summary>The rendered signal of a recipe: one channel for effects, two for music.</summary>
internal sealed record Recording(float[][] Channels, bool Loops);

/// <summary>kind NAME LUFS STRAY: how loud its sounds are, and how far their pitch differs from one time to the next.</summary>
internal sealed record SoundKind(float Loudness, float Stray);

/// <summary>A sound or a piece of music; its line gives the name and its kind, the kind how loud it is.</summary>
internal abstract class Recipe(RecipeLine line, SoundKind kind)
{
    public RecipeLine Line => line;
    public string Name { get; } = line[1];
    public string Kind { get; } = line[2];
    public float Loudness => kind.Loudness;
    public float Stray => kind.Stray;

    /// <summary>The tolerance of the final loudness, in dB.</summary>
    public abstract float Tolerance { get; }

    /// <summary>The text that the result depends on.</summary>
    public virtual string Source => line.Whole + kind;

    /// <summary>The loudness of the rendered channels, to be brought to that of the kind.</summary>
    public abstract float Measure(float[][] channels);

    public Recording Render()
    {
        Recording recording = Make();
        Mastering.Level(recording.Channels, Loudness, Measure(recording.Channels));
        return recording;
    }

    protected abstract Recording Make();
}
