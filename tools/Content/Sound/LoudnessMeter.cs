namespace Content.Sound;

/// <summary>Measures the perceived loudness in LUFS (ITU-R BS.1770, with both gates), and the true peak between the samples.</summary>
internal static class LoudnessMeter
{
    private const int Hop = Numbers.RATE / 10;
    private const int Block = Hop * 4;

    /// <summary>The loudness of the whole signal, for music and loops.</summary>
    public static float Lasting(params ReadOnlySpan<float[]> channels)
    {
        List<double> blocks = Blocks(channels, Hop);
        double floor = Power(-70);
        blocks.RemoveAll(block => block < floor);

        if (blocks.Count == 0)
            return -70;

        double gate = blocks.Average() * 0.1;
        return Units(blocks.Where(block => block > gate).Average());
    }

    /// <summary>The loudness of the loudest 0.4 s, for short sounds.</summary>
    public static float Moment(params ReadOnlySpan<float[]> channels)
    {
        float[][] padded = new float[channels.Length][];

        for (int i = 0; i < channels.Length; i++)
            padded[i] = [.. new float[Block], .. channels[i], .. new float[Block]];

        return Units(Blocks(padded, Hop / 8).Max());
    }

    /// <summary>The peak of the reconstructed wave, which may be between two samples.</summary>
    public static float Peak(ReadOnlySpan<float> signal)
    {
        float peak = 0;

        for (int i = 0; i < signal.Length; i++)
        {
            float here = MathF.Abs(signal[i]);
            peak = MathF.Max(peak, here);

            // The wave can only exceed the current peak near a high sample.
            if (here * 1.6f < peak || i < 8 || i + 9 > signal.Length)
                continue;

            for (int part = 1; part < 4; part++)
            {
                float value = 0;

                for (int k = -7; k <= 8; k++)
                    value += signal[i + k] * Between[part][k + 7];

                peak = MathF.Max(peak, MathF.Abs(value));
            }
        }

        return peak;
    }

    private static readonly float[][] Between =
    [
        .. Enumerable.Range(0, 4).Select(static part => Enumerable.Range(-7, 16).Select(k =>
        {
            float x = MathF.PI * (k - part / 4f);
            return x == 0 ? 1 : MathF.Sin(x) / x * (0.5f + 0.5f * MathF.Cos(x / 8.5f));
        }).ToArray()),
    ];

    private static double Power(double units) => Math.Pow(10, (units + 0.691) / 10);

    private static float Units(double power) => power > 0 ? (float)(-0.691 + 10 * Math.Log10(power)) : -70;

    /// <summary>The mean power of each 0.4 s. A mono signal is played by both speakers, so it counts twice.</summary>
    private static List<double> Blocks(ReadOnlySpan<float[]> channels, int hop)
    {
        int count = (channels[0].Length - Block) / hop + 1;
        double[] blocks = new double[Math.Max(count, 1)];

        foreach (float[] channel in channels)
        {
            double[] sums = new double[channel.Length + 1];
            Biquad shelf = Biquad.Shelf(), high = Biquad.High();

            for (int i = 0; i < channel.Length; i++)
            {
                double value = high.Step(shelf.Step(channel[i]));
                sums[i + 1] = sums[i] + value * value;
            }

            for (int i = 0; i < blocks.Length; i++)
                blocks[i] += (sums[Math.Min(i * hop + Block, channel.Length)] - sums[i * hop]) / Block * (channels.Length == 1 ? 2 : 1);
        }

        return [.. blocks];
    }

    /// <summary>The two filters of the standard, which weight frequencies by how loud they are perceived.</summary>
    private struct Biquad
    {
        private double b0, b1, b2, a1, a2, first, second;

        public static Biquad Shelf()
        {
            double k = Math.Tan(Math.PI * 1681.974450955533 / Numbers.RATE), q = 0.7071752369554196;
            double high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, 0.4996667741545416);
            double scale = 1 + k / q + k * k;

            return new Biquad
            {
                b0 = (high + band * k / q + k * k) / scale,
                b1 = 2 * (k * k - high) / scale,
                b2 = (high - band * k / q + k * k) / scale,
                a1 = 2 * (k * k - 1) / scale,
                a2 = (1 - k / q + k * k) / scale,
            };
        }

        public static Biquad High()
        {
            double k = Math.Tan(Math.PI * 38.13547087602444 / Numbers.RATE), q = 0.5003270373238773;
            double scale = 1 + k / q + k * k;

            return new Biquad { b0 = 1, b1 = -2, b2 = 1, a1 = 2 * (k * k - 1) / scale, a2 = (1 - k / q + k * k) / scale };
        }

        public double Step(double input)
        {
            double output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
