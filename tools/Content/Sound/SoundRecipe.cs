namespace Content.Sound;

/// <summary>
/// sound NAME KIND, then its steps. "length 3" replaces the maximum length of two seconds, "loop 1.5" makes it a loop, and
/// "repeat 0.2" is the interval at which it is usually repeated, so that a fast gun is not louder than a slow one.
/// </summary>
internal sealed class SoundRecipe : Recipe
{
    private const float Seam = 0.25f;

    private readonly Chain chain;
    private readonly float length, loop, repeat;

    public SoundRecipe(RecipeLine line, SoundKind kind) : base(line, kind)
    {
        line.EndsAfter(3);
        Source = base.Source;

        length = line.TakeBelow("length", 2);
        loop = line.TakeBelow("loop", 0);
        repeat = line.TakeBelow("repeat", 0);
        chain = new Chain(line.Below);
    }

    public override string Source { get; }
    public override float Tolerance => 1;

    public override float Measure(float[][] channels)
    {
        float[] signal = channels[0];

        if (loop > 0)
            return LoudnessMeter.Lasting([.. signal, .. signal, .. signal]);

        if (repeat == 0)
            return LoudnessMeter.Moment(signal);

        float[] burst = new float[Numbers.Samples(2) + signal.Length];

        for (int start = 0; start + signal.Length <= burst.Length; start += Numbers.Samples(repeat))
            for (int i = 0; i < signal.Length; i++)
                burst[start + i] += signal[i];

        return LoudnessMeter.Lasting(burst);
    }

    protected override Recording Make()
    {
        float[] signal = new float[Numbers.Samples(loop > 0 ? loop + 2 * Seam : length)];
        chain.Run(signal, new Tone(0, 1, length, Numbers.Seed(Name)));
        Clean(signal);

        return new Recording([loop > 0 ? Join(signal) : Chain.Trim(signal)], loop > 0);
    }

    /// <summary>Removes the DC offset, which would click at the end of the sound, and inaudible frequencies below 30 Hz.</summary>
    private static void Clean(float[] signal)
    {
        StateFilter filter = new();
        filter.Tune(30, 0.7f);

        for (int i = 0; i < signal.Length; i++)
        {
            filter.Step(signal[i]);
            signal[i] = filter.High;
        }
    }

    /// <summary>Cross-fades the end of the sound into its start. The volumes depend on how similar both are.</summary>
    private static float[] Join(float[] signal)
    {
        int seam = Numbers.Samples(Seam);
        float[] ring = signal[seam..^seam];
        ReadOnlySpan<float> beyond = signal.AsSpan(signal.Length - seam);
        double both = 0, first = 0, second = 0;

        for (int i = 0; i < seam; i++)
        {
            both += ring[i] * beyond[i];
            first += ring[i] * ring[i];
            second += beyond[i] * beyond[i];
        }

        float alike = (float)Math.Clamp(both / Math.Sqrt(first * second + 1e-12), 0, 1);

        for (int i = 0; i < seam; i++)
        {
            float now = (float)i / seam, before = 1 - now;
            float scale = 1 / MathF.Sqrt(now * now + before * before + 2 * now * before * alike);
            ring[i] = (ring[i] * now + beyond[i] * before) * scale;
        }

        return ring;
    }
}
