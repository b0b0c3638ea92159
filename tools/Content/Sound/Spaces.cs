namespace Content.Sound;

/// <summary>Steps that repeat the signal: echo, reverb and chorus.</summary>
internal static class Spaces
{
    /// <summary>echo SECONDS FEEDBACK: each echo is duller than the one before.</summary>
    public static Step Echo(RecipeLine line)
    {
        float seconds = line.Number(1), feedback = line.Number(2, 0.4f);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            int delay = Numbers.Samples(seconds);
            float dull = 0;

            for (int i = delay; i < signal.Length; i++)
            {
                dull += (signal[i - delay] - dull) * 0.5f;
                signal[i] += dull * feedback;
            }
        };
    }

    /// <summary>again SECONDS LEVEL ...: unchanged copies, such as for the second and third of three blades.</summary>
    public static Step Again(RecipeLine line)
    {
        List<(int Delay, float Level)> copies = [];

        for (int word = 1; word < line.Count; word += 2)
            copies.Add((Numbers.Samples(line.Number(word)), line.Number(word + 1)));

        return (signal, in tone) =>
        {
            float[] source = signal.ToArray();

            foreach ((int delay, float level) in copies)
                for (int i = delay; i < source.Length; i++)
                    signal[i] += source[i - delay] * level;
        };
    }

    /// <summary>chorus RATE MILLISECONDS: several copies with varying delays.</summary>
    public static Step Chorus(RecipeLine line)
    {
        float rate = line.Number(1, 0.8f), depth = line.Number(2, 4);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            float[] source = signal.ToArray();
            float reach = depth * 0.001f * Numbers.RATE;

            for (int i = 0; i < source.Length; i++)
            {
                float turn = MathF.Tau * (rate * i / Numbers.RATE % 1);
                signal[i] = 0.6f * source[i]
                    + 0.4f * At(source, i - reach * (1.5f + MathF.Sin(turn)))
                    + 0.4f * At(source, i - reach * (2.2f + MathF.Sin(turn + 2.1f)));
            }
        };
    }

    /// <summary>vibrato RATE CENTS AFTER: the pitch oscillates, starting after some seconds.</summary>
    public static Step Vibrato(RecipeLine line)
    {
        float rate = line.Number(1), cents = line.Number(2), after = line.Number(3, 0.2f);
        line.EndsAfter(4);

        return (signal, in tone) =>
        {
            float[] source = signal.ToArray();
            float reach = cents * 0.000578f / (MathF.Tau * rate) * Numbers.RATE;

            for (int i = 0; i < source.Length; i++)
            {
                float time = (float)i / Numbers.RATE, depth = Math.Clamp((time - after) * 3, 0, 1) * reach;
                signal[i] = At(source, i - depth * (1 + MathF.Sin(MathF.Tau * (rate * time % 1))));
            }
        };
    }

    /// <summary>room SIZE SHARE: reverb, from 0.2 (a closet) to 1 (a hall).</summary>
    public static Step Room(RecipeLine line)
    {
        float size = line.Number(1), share = line.Number(2, 0.2f);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            Reverb reverb = new(size, 0.45f);

            for (int i = 0; i < signal.Length; i++)
            {
                (float left, float right) = reverb.Step(signal[i]);
                signal[i] += (left + right) * 0.5f * share;
            }
        };
    }

    private static float At(float[] source, float place)
    {
        int before = (int)MathF.Floor(place);

        if (before < 0 || before + 1 >= source.Length)
            return 0;

        return source[before] + (source[before + 1] - source[before]) * (place - before);
    }
}

/// <summary>A reverb of eight delay lines that feed each other.</summary>
internal sealed class Reverb
{
    private static readonly int[] Lengths = [1123, 1327, 1559, 1801, 2053, 2311, 2617, 2953];

    // Diffuses the signal before the delay lines, as a drum would otherwise be heard eight times.
    private readonly Blur[] blurs = [new(113), new(241), new(397), new(563)];

    private readonly float[][] lines;
    private readonly int[] places = new int[8];
    private readonly float[] dull = new float[8];
    private readonly float[] gains = new float[8];
    private readonly float damping;

    public Reverb(float size, float damping)
    {
        this.damping = damping;
        float seconds = 0.25f + 2.2f * size * size;
        lines = [.. Lengths.Select(length => new float[(int)(length * (0.25f + size))])];

        for (int i = 0; i < 8; i++)
            gains[i] = MathF.Pow(0.001f, lines[i].Length / (seconds * Numbers.RATE));
    }

    public (float Left, float Right) Step(float input)
    {
        foreach (Blur blur in blurs)
            input = blur.Step(input);

        Span<float> outs = stackalloc float[8];
        float sum = 0;

        for (int i = 0; i < 8; i++)
        {
            dull[i] += (lines[i][places[i]] - dull[i]) * (1 - damping);
            outs[i] = dull[i] * gains[i];
            sum += outs[i];
        }

        for (int i = 0; i < 8; i++)
        {
            lines[i][places[i]] = input * 0.35f + outs[i] - sum * 0.25f;
            places[i] = places[i] + 1 == lines[i].Length ? 0 : places[i] + 1;
        }

        return ((outs[0] - outs[2] + outs[4] - outs[6]) * 0.55f, (outs[1] - outs[3] + outs[5] - outs[7]) * 0.55f);
    }

    /// <summary>Spreads a sound over a few milliseconds without changing its frequencies (an all-pass filter).</summary>
    private sealed class Blur(int length)
    {
        private const float Share = 0.62f;

        private readonly float[] line = new float[length];
        private int place;

        public float Step(float input)
        {
            float held = line[place], output = held - Share * input;
            line[place] = input + Share * output;
            place = place + 1 == line.Length ? 0 : place + 1;
            return output;
        }
    }
}
