namespace Content.Sound;

/// <summary>Steps that process one signal in order.</summary>
internal sealed class Chain(IEnumerable<RecipeLine> lines)
{
    private readonly Step[] steps = [.. lines.Select(Steps.Make)];

    public void Run(Span<float> signal, in Tone tone)
    {
        foreach (Step step in steps)
            step(signal, tone);
    }

    /// <summary>layer at SECONDS -6dB: the lines below it produce a separate signal, which is added.</summary>
    public static Step Layer(RecipeLine line)
    {
        int start = Numbers.Samples(line.Take("at", 0));
        line.EndsAfter(1);
        Chain chain = new(line.Below);
        uint seed = Numbers.Seed(line.Below.Count > 0 ? line.Below[0].Text : "");

        return (signal, in tone) =>
        {
            if (start >= signal.Length)
                return;

            float[] own = new float[signal.Length - start];
            chain.Run(own, tone with { Seed = tone.Seed ^ seed });

            for (int i = 0; i < own.Length; i++)
                signal[start + i] += own[i];
        };
    }

    /// <summary>Removes the inaudible end.</summary>
    public static float[] Trim(float[] signal, float below = 0.0015f)
    {
        float peak = 0;

        foreach (float value in signal)
            peak = MathF.Max(peak, MathF.Abs(value));

        int end = signal.Length;

        while (end > 0 && MathF.Abs(signal[end - 1]) < peak * below)
            end--;

        float[] rest = signal[..end];
        int fade = Math.Min(end, Numbers.RATE / 100);

        for (int i = 0; i < fade; i++)
            rest[end - 1 - i] *= (float)i / fade;

        return rest;
    }
}
