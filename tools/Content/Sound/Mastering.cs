namespace Content.Sound;

/// <summary>Brings what was rendered to its loudness without letting it clip.</summary>
internal static class Mastering
{
    /// <summary>Leaves room for what the stored form and the speaker's own filter add.</summary>
    private const float Ceiling = 0.84f;

    public static void Level(float[][] channels, float wanted, float measured)
    {
        float gain = Numbers.Gain(wanted - measured);

        foreach (float[] channel in channels)
            for (int i = 0; i < channel.Length; i++)
                channel[i] *= gain;

        Limit(channels);
    }

    /// <summary>Turns the loudness down shortly before each peak and up again after it. The end runs into the start.</summary>
    private static void Limit(float[][] channels)
    {
        int length = channels[0].Length, reach = Math.Min(Numbers.RATE / 250, Math.Max(1, length / 8));
        float[] gains = new float[length];
        bool isLoud = false;

        for (int i = 0; i < length; i++)
        {
            float peak = 0;

            foreach (float[] channel in channels)
                peak = MathF.Max(peak, MathF.Abs(channel[i]));

            gains[i] = peak > Ceiling ? Ceiling / peak : 1;
            isLoud |= peak > Ceiling;
        }

        if (!isLoud)
            return;

        float[] least = new float[length];
        Array.Fill(least, 1);

        for (int i = 0; i < length; i++)
            for (int k = -reach; k <= reach && gains[i] < 1; k++)
            {
                ref float low = ref least[(i + k + length) % length];
                low = MathF.Min(low, gains[i]);
            }

        // The mean of the least gains around never lies above the gain that the peak itself needs.
        double sum = 0;

        for (int k = -reach; k <= reach; k++)
            sum += least[(k + length) % length];

        for (int i = 0; i < length; i++)
        {
            float gain = (float)(sum / (2 * reach + 1));

            foreach (float[] channel in channels)
                channel[i] *= gain;

            sum += least[(i + reach + 1) % length] - least[(i - reach + length) % length];
        }
    }
}
