namespace Content.Sound;

/// <summary>Adds a sound to a signal or changes the signal.</summary>
internal delegate void Step(Span<float> signal, in Tone tone);

/// <summary>All steps of a layer, by their keyword.</summary>
internal static class Steps
{
    private static readonly Dictionary<string, Func<RecipeLine, Step>> Makers = new()
    {
        ["layer"] = Chain.Layer,

        ["sine"] = Sources.Sine,
        ["triangle"] = Sources.Triangle,
        ["saw"] = Sources.Saw,
        ["square"] = Sources.Square,
        ["noise"] = Sources.Noise,
        ["crackle"] = Sources.Crackle,
        ["fm"] = Sources.Fm,
        ["modes"] = Sources.Modes,
        ["pluck"] = Sources.Pluck,

        ["lowpass"] = Filters.Low,
        ["highpass"] = Filters.High,
        ["bandpass"] = Filters.Band,
        ["vowel"] = Filters.Vowel,

        ["env"] = Shapes.Envelope,
        ["held"] = Shapes.Held,
        ["level"] = Shapes.Level,
        ["drive"] = Shapes.Drive,
        ["tremolo"] = Shapes.Tremolo,
        ["ring"] = Shapes.Ring,

        ["echo"] = Spaces.Echo,
        ["again"] = Spaces.Again,
        ["chorus"] = Spaces.Chorus,
        ["vibrato"] = Spaces.Vibrato,
        ["room"] = Spaces.Room,
    };

    public static Step Make(RecipeLine line)
    {
        if (!Makers.TryGetValue(line.Word, out Func<RecipeLine, Step>? maker))
            throw line.Error($"unknown word '{line.Word}'; known are {string.Join(", ", Makers.Keys)}");

        float gain = line.TakeGain();
        Step step = maker(line);

        return gain == 1 ? step : (signal, in tone) =>
        {
            float[] own = new float[signal.Length];
            step(own, tone);

            for (int i = 0; i < own.Length; i++)
                signal[i] += own[i] * gain;
        };
    }
}
