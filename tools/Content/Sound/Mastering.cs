namespace Content.Sound;

/// <summary>Scales a rendered sound to its target loudness, and limits its peaks.</summary>
internal static class Mastering
{
    /// <summary>Leaves headroom for the peaks that compression and playback filters add.</summary>
    private const float Ceiling = 0.84f;

    public static void Level(float[][] channels, float wanted, float measured)
    {
        float gain = Numbers.Gain(wanted - measured);

        foreach (float[] channel in channels)
            for (int i = 0; i < channel.Length; i++)
                channel[i] *= gain;

        Limit(channels);
    }

    /// <summary>Lowers the volume shortly before each peak and restores it afterwards. The end continues at the start, for loops.</summary>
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

        // The average of the surrounding minimum gains never exceeds the gain that the peak needs.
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
