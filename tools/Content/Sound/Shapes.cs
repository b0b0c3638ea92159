namespace Content.Sound;

/// <summary>Steps that change the volume over time, or distort the signal.</summary>
internal static class Shapes
{
    /// <summary>env ATTACK FADE: rises to full volume, then fades to silence, each within the given seconds.</summary>
    public static Step Envelope(RecipeLine line)
    {
        float attack = line.Number(1), fade = line.Number(2);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            int rise = Numbers.Samples(attack);
            double factor = Math.Pow(0.001, 1.0 / Math.Max(1, Numbers.Samples(fade))), level = 1;

            for (int i = 0; i < signal.Length; i++)
            {
                signal[i] *= i < rise ? (float)i / rise : (float)level;
                level *= i < rise ? 1 : factor;
            }
        };
    }

    /// <summary>held ATTACK DECAY SUSTAIN RELEASE: for notes, which last as long as their key is held.</summary>
    public static Step Held(RecipeLine line)
    {
        float attack = line.Number(1), decay = line.Number(2), sustain = line.Number(3), release = line.Number(4);
        line.EndsAfter(5);

        return (signal, in tone) =>
        {
            int rise = Math.Max(1, Numbers.Samples(attack)), end = Numbers.Samples(tone.Held);
            float towards = 1 - MathF.Exp(-5 / Math.Max(1f, decay * Numbers.RATE));
            float away = MathF.Exp(-6.9f / Math.Max(1f, release * Numbers.RATE));
            float level = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                if (i >= end)
                    level *= away;
                else if (i < rise)
                    level = (i + 1f) / rise;
                else
                    level += (sustain - level) * towards;

                signal[i] *= level;
            }
        };
    }

    /// <summary>level CURVE: the volume over time, such as 0>1@0.2>0@0.5.</summary>
    public static Step Level(RecipeLine line) => WithCurve(line, static (value, level) => value * level);

    /// <summary>drive AMOUNT: distortion; 2 is subtle, 10 is harsh.</summary>
    public static Step Drive(RecipeLine line) =>
        WithCurve(line, static (value, amount) => MathF.Tanh(value * amount) / MathF.Tanh(MathF.Max(0.1f, amount)));

    /// <summary>tremolo RATE DEPTH: changes the volume periodically.</summary>
    public static Step Tremolo(RecipeLine line)
    {
        Curve rate = line.Curve(1);
        float depth = line.Number(2, 0.5f);
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            float[] rates = new float[signal.Length];
            rate.Fill(rates, tone);
            double phase = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                signal[i] *= 1 - depth * (0.5f - 0.5f * (float)Math.Cos(phase));
                phase += Math.Tau * rates[i] / Numbers.RATE;
            }
        };
    }

    /// <summary>ring FREQUENCY: ring modulation with a sine, which sounds metallic.</summary>
    public static Step Ring(RecipeLine line)
    {
        Curve frequency = line.Curve(1);
        line.EndsAfter(2);

        return (signal, in tone) =>
        {
            float[] pitch = new float[signal.Length];
            frequency.Fill(pitch, tone);
            double phase = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                signal[i] *= (float)Math.Sin(phase);
                phase += Math.Tau * pitch[i] / Numbers.RATE;
            }
        };
    }

    private static Step WithCurve(RecipeLine line, Func<float, float, float> apply)
    {
        Curve curve = line.Curve(1);
        line.EndsAfter(2);

        return (signal, in tone) =>
        {
            float[] values = new float[signal.Length];
            curve.Fill(values, tone);

            for (int i = 0; i < signal.Length; i++)
                signal[i] = apply(signal[i], values[i]);
        };
    }
}
