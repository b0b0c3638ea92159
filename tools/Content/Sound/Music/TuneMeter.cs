namespace Content.Sound;

/// <summary>Compares a tune with its accompaniment where they can cover each other: at the pitches of the tune, while they sound.</summary>
internal static class TuneMeter
{
    private const int Overtones = 4;

    /// <summary>The ear follows a long note that was heard when it began.</summary>
    private static readonly int Longest = Numbers.Samples(0.5f);

    /// <summary>The decibels by which the tune stands above the rest in the middle one of its notes.</summary>
    public static float Above(float[][] tune, float[][] rest, IEnumerable<(int Start, int End, float Frequency)> notes)
    {
        float[] levels = [.. notes.Select(note => Numbers.Decibels(Math.Sqrt(Power(tune, note) / Power(rest, note)))).Order()];
        return levels[levels.Length / 2];
    }

    private static double Power(float[][] channels, (int Start, int End, float Frequency) note)
    {
        double power = 1e-12;

        foreach (float[] channel in channels)
            for (int overtone = 1; overtone <= Overtones; overtone++)
                power += Power(channel.AsSpan(note.Start..Math.Min(Math.Min(note.End, note.Start + Longest), channel.Length)), note.Frequency * overtone);

        return power;
    }

    /// <summary>The power around one frequency, by the formula of Goertzel.</summary>
    private static double Power(ReadOnlySpan<float> signal, float frequency)
    {
        double turn = 2 * Math.Cos(Math.Tau * frequency / Numbers.RATE), last = 0, before = 0;

        for (int i = 0; i < signal.Length; i++)
        {
            double fade = 0.5 - 0.5 * Math.Cos(Math.Tau * i / signal.Length);
            (last, before) = (signal[i] * fade + turn * last - before, last);
        }

        return last * last + before * before - turn * last * before;
    }
}
