namespace Content.Sound;

/// <summary>Steps that filter the signal by frequency.</summary>
internal static class Filters
{
    private static readonly Dictionary<string, (float Frequency, float Level)[]> Vowels = new()
    {
        ["a"] = [(750, 1), (1200, 0.6f), (2600, 0.25f)],
        ["e"] = [(480, 1), (1900, 0.4f), (2550, 0.25f)],
        ["o"] = [(460, 1), (820, 0.5f), (2500, 0.08f)],
        ["u"] = [(320, 1), (680, 0.25f), (2400, 0.04f)],
    };

    /// <summary>lowpass FREQUENCY RESONANCE</summary>
    public static Step Low(RecipeLine line) => Filter(line, static (low, _, _) => low);

    /// <summary>highpass FREQUENCY RESONANCE</summary>
    public static Step High(RecipeLine line) => Filter(line, static (_, _, high) => high);

    /// <summary>bandpass FREQUENCY RESONANCE</summary>
    public static Step Band(RecipeLine line) => Filter(line, static (_, band, _) => band);

    /// <summary>vowel a: amplifies the frequencies that make up this vowel.</summary>
    public static Step Vowel(RecipeLine line)
    {
        if (!Vowels.TryGetValue(line[1], out (float Frequency, float Level)[]? peaks))
            throw line.Error($"vowels are {string.Join(", ", Vowels.Keys)}, not '{line[1]}'");

        float size = line.Number(2, 1);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            float[] source = signal.ToArray();
            signal.Clear();

            foreach ((float frequency, float level) in peaks)
            {
                StateFilter filter = new();
                filter.Tune(frequency * size, 8);

                for (int i = 0; i < source.Length; i++)
                {
                    filter.Step(source[i]);
                    signal[i] += filter.Band * level;
                }
            }
        };
    }

    private static Step Filter(RecipeLine line, Func<float, float, float, float> choose)
    {
        Curve frequency = line.Curve(1);
        float resonance = line.Number(2, 0.7f);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            float[] cut = new float[signal.Length];
            frequency.Fill(cut, tone);
            StateFilter filter = new();

            for (int i = 0; i < signal.Length; i++)
            {
                if (i % 16 == 0)
                    filter.Tune(cut[i], resonance);

                filter.Step(signal[i]);
                signal[i] = choose(filter.Low, filter.Band, filter.High);
            }
        };
    }
}

/// <summary>A state-variable filter, which remains stable while its frequency changes.</summary>
internal struct StateFilter
{
    private float first, second, tangent, damping, scale;

    public float Low { get; private set; }
    public float Band { get; private set; }
    public float High { get; private set; }

    public void Tune(float frequency, float resonance)
    {
        tangent = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, Numbers.RATE * 0.45f) / Numbers.RATE);
        damping = 1 / resonance;
        scale = 1 / (1 + tangent * (tangent + damping));
    }

    public void Step(float input)
    {
        High = (input - (tangent + damping) * first - second) * scale;
        float middle = tangent * High + first;
        Low = tangent * middle + second;
        first = tangent * High + middle;
        second = tangent * middle + Low;
        Band = middle * damping;
    }
}
