using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compresses 16-bit samples to a little over 4 bits. Each sample is predicted from the previous four, and only the
/// difference is stored: fifteen to a word, which also holds their step size. Encoder and decoder run the same
/// calculation.
/// </summary>
internal struct SampleCoder
{
    public const int PER_WORD = 15;

    private static readonly int[] Steps = [.. Enumerable.Range(1, 16).Select(static step => (int)Math.Round(Math.Pow(step, 2.85)))];
    private static readonly float[] Levels = [0.5f, 1.5f, 2.55f, 3.7f, 5, 6.5f, 8.3f, 10.6f];

    /// <summary>The differences for each step size. Odd indexes are negative.</summary>
    private static readonly int[] Rests =
    [
        .. Steps.SelectMany(static step => Levels.SelectMany(level =>
        {
            int rest = (int)MathF.Ceiling(level * step);
            return new[] { rest, -rest };
        })),
    ];

    private int near, second, third, far;
    private int nearWeight, secondWeight, thirdWeight, farWeight;

    public static SampleCoder Start() => new() { nearWeight = 1 << 14, secondWeight = -(1 << 13) };

    public void Read(ulong word, Span<short> samples)
    {
        int row = (int)(word >> 60) * 16;

        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = (short)Next(Rests[row + (int)(word & 15)]);
            word >>= 4;
        }
    }

    /// <summary>
    /// Tries all step sizes and keeps the best. It starts with the last word's, which is usually close, so that
    /// most others can be dropped early.
    /// </summary>
    public ulong Write(ReadOnlySpan<short> samples, ulong last)
    {
        long least = long.MaxValue;
        ulong best = 0;
        SampleCoder after = this;

        for (int i = 0; i < 16; i++)
        {
            int step = ((int)(last >> 60) + (i % 2 == 0 ? i / 2 : 16 - (i + 1) / 2)) % 16;
            SampleCoder coder = this;
            ulong word = (ulong)step << 60;
            long error = 0;

            for (int k = 0; k < samples.Length && error < least; k++)
            {
                int rest = samples[k] - coder.Foretell();
                int code = Nearest(rest, step);
                long miss = samples[k] - coder.Next(Rests[step * 16 + code]);
                word |= (ulong)code << (4 * k);
                error += miss * miss + coder.Unrest;
            }

            if (error >= least)
                continue;

            least = error;
            best = word;
            after = coder;
        }

        this = after;
        return best;
    }

    /// <summary>Penalises large weights, which would amplify a later loud sample.</summary>
    private readonly long Unrest
    {
        get
        {
            long sum = ((long)nearWeight * nearWeight + (long)secondWeight * secondWeight
                + (long)thirdWeight * thirdWeight + (long)farWeight * farWeight) >> 18;
            return sum > 0x8ff ? (sum - 0x8ff) * (sum - 0x8ff) : 0;
        }
    }

    private static int Nearest(int rest, int step)
    {
        int size = Math.Abs(rest), row = step * 16, level = 0;

        while (level < 14 && 2 * size > Rests[row + level] + Rests[row + level + 2])
            level += 2;

        return level + (rest < 0 ? 1 : 0);
    }

    private readonly int Foretell() =>
        (near * nearWeight + second * secondWeight + third * thirdWeight + far * farWeight) >> 13;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int Next(int rest)
    {
        int sample = Math.Clamp(Foretell() + rest, short.MinValue, short.MaxValue);
        int lesson = rest >> 4;

        nearWeight += near < 0 ? -lesson : lesson;
        secondWeight += second < 0 ? -lesson : lesson;
        thirdWeight += third < 0 ? -lesson : lesson;
        farWeight += far < 0 ? -lesson : lesson;
        (near, second, third, far) = (sample, near, second, third);

        return sample;
    }
}
