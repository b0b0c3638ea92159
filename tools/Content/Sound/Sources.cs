namespace Content.Sound;

/// <summary>Steps that add a sound to the signal. Waves are band-limited, to avoid aliasing at high notes.</summary>
internal static class Sources
{
    private delegate float Wave(float phase, float step, float width);

    /// <summary>sine FREQUENCY</summary>
    public static Step Sine(RecipeLine line) => Oscillator(line, static (phase, _, _) => MathF.Sin(phase * MathF.Tau));

    /// <summary>triangle FREQUENCY</summary>
    public static Step Triangle(RecipeLine line) => Oscillator(line, static (phase, _, _) => 1 - 4 * MathF.Abs(phase - 0.5f));

    /// <summary>saw FREQUENCY</summary>
    public static Step Saw(RecipeLine line) =>
        Oscillator(line, static (phase, step, _) => 2 * phase - 1 - Edge(phase, step));

    /// <summary>square FREQUENCY WIDTH: a width of 0.5 is hollow, 0.1 is nasal.</summary>
    public static Step Square(RecipeLine line) => Oscillator(line, static (phase, step, width) =>
        (phase < width ? 1 : -1) + Edge(phase, step) - Edge((phase + 1 - width) % 1, step) + 1 - 2 * width);

    /// <summary>noise: white noise. noise pink: softer at high frequencies. noise brown: mostly low frequencies.</summary>
    public static Step Noise(RecipeLine line)
    {
        string colour = line.Count > 1 ? line[1] : "white";
        line.EndsAfter(2);

        if (colour is not ("white" or "pink" or "brown"))
            throw line.Error($"noise is white, pink or brown, not '{colour}'");

        return (signal, in tone) =>
        {
            Grain grain = new(tone.Seed + 17);
            float slow = 0, middle = 0, quick = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                float white = grain.Next();
                slow = 0.9975f * slow + 0.0025f * white * 20;
                middle = 0.963f * middle + 0.037f * white * 8;
                quick = 0.57f * quick + 0.43f * white * 1.6f;

                signal[i] += colour switch
                {
                    "pink" => (slow + middle + quick + white * 0.2f) * 0.4f,
                    "brown" => slow + middle * 0.15f,
                    _ => white,
                };
            }
        };
    }

    /// <summary>crackle PER_SECOND: clicks of random strength.</summary>
    public static Step Crackle(RecipeLine line)
    {
        Curve density = line.Curve(1);
        line.EndsAfter(2);

        return (signal, in tone) =>
        {
            float[] perSecond = new float[signal.Length];
            density.Fill(perSecond, tone);
            Grain grain = new(tone.Seed + 29);

            for (int i = 0; i < signal.Length; i++)
            {
                if ((grain.Next() + 1) * 0.5f * Numbers.RATE >= perSecond[i])
                    continue;

                float strength = grain.Next();
                strength *= strength * strength;

                for (int k = 0; k < 24 && i + k < signal.Length; k++)
                    signal[i + k] += strength * 4 * grain.Next() * (1 - k / 24f);
            }
        };
    }

    /// <summary>fm FREQUENCY RATIO DEPTH: a sine modulates the frequency of another. Integer ratios are harmonic, others metallic.</summary>
    public static Step Fm(RecipeLine line)
    {
        Curve frequency = line.Curve(1), depth = line.Curve(3);
        float ratio = line.Number(2);
        line.EndsAfter(4);

        return (signal, in tone) =>
        {
            float[] pitch = new float[signal.Length], bend = new float[signal.Length];
            frequency.Fill(pitch, tone);
            depth.Fill(bend, tone);
            double phase = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                phase += pitch[i] / Numbers.RATE;
                float turn = (float)(phase * ratio % 1) * MathF.Tau;
                signal[i] += MathF.Sin((float)(phase % 1) * MathF.Tau + bend[i] * MathF.Sin(turn));
            }
        };
    }

    /// <summary>
    /// modes FREQUENCY RATIO:LEVEL:RING ...: a struck object. Each mode sounds at its multiple of the frequency and
    /// fades within its seconds. The ratios make it sound like wood, glass, a bell or a coin.
    /// </summary>
    public static Step Modes(RecipeLine line)
    {
        Curve frequency = line.Curve(1);
        List<(float Ratio, float Level, float Ring)> modes = [];

        for (int word = 2; word < line.Count; word++)
        {
            float?[] numbers = [.. line[word].Split(':').Select(Numbers.Parse)];

            if (numbers is not [{ } ratio, { } level, { } ring])
                throw line.Error($"'{line[word]}' is no mode like 2.76:0.5:0.3");

            modes.Add((ratio, level, ring));
        }

        return (signal, in tone) =>
        {
            float start = frequency.Start(tone);

            foreach ((float ratio, float level, float ring) in modes)
            {
                // A rotating and shrinking vector, which takes only four multiplications per sample and mode.
                double step = Math.Tau * start * ratio / Numbers.RATE;

                if (step > 2.8)
                    continue;

                double fade = Math.Pow(0.001, 1 / (ring * Numbers.RATE));
                double cos = Math.Cos(step) * fade, sin = Math.Sin(step) * fade, x = 0, y = level;

                for (int i = 0; i < signal.Length; i++)
                {
                    signal[i] += (float)x;
                    (x, y) = (x * cos + y * sin, y * cos - x * sin);
                }
            }
        };
    }

    /// <summary>pluck FREQUENCY RING BRIGHTNESS: a plucked string; brightness from 0 (felt) to 1 (steel).</summary>
    public static Step Pluck(RecipeLine line)
    {
        Curve frequency = line.Curve(1), brightness = line.Curve(3, "0.5");
        float ring = line.Number(2, 2);
        line.EndsAfter(4);

        return (signal, in tone) =>
        {
            float pitch = frequency.Start(tone), bright = Math.Clamp(brightness.Start(tone), 0, 1);
            float soft = 0.5f * (1 - bright) * 0.9f;    // share of the neighbour in the string's own filter
            float period = Numbers.RATE / pitch - soft;
            int length = (int)(period - 0.2f);
            float part = period - length;
            float between = (1 - part) / (1 + part);    // an all-pass holds the part of a sample, so the string is in tune
            float fade = MathF.Pow(0.001f, 1 / (pitch * ring));

            float[] wire = new float[length];
            Grain grain = new(tone.Seed + 41);
            float smooth = 0, middle = 0;

            for (int i = 0; i < length; i++)
            {
                smooth += (grain.Next() - smooth) * (0.15f + 0.85f * bright);
                wire[i] = smooth;
                middle += smooth / length;
            }

            // A string lacks the harmonics with a node at the place where it is plucked.
            float[] shape = [.. wire.Select(value => value - middle)];
            int pick = Math.Max(1, length / 7);

            for (int i = 0; i < length; i++)
                wire[i] = (shape[i] - shape[(i + pick) % length]) * 0.8f;

            float last = 0, into = 0, held = 0;

            for (int i = 0, at = 0; i < signal.Length; i++)
            {
                float value = wire[at];
                signal[i] += value;

                float filtered = (value * (1 - soft) + last * soft) * fade;
                last = value;
                held = between * (filtered - held) + into;
                into = filtered;
                wire[at] = held;
                at = at + 1 == length ? 0 : at + 1;
            }
        };
    }

    private static Step Oscillator(RecipeLine line, Wave wave)
    {
        Curve frequency = line.Curve(1), width = line.Curve(2, "0.5");
        line.EndsAfter(3);

        return (signal, in tone) =>
        {
            float[] pitch = new float[signal.Length], widths = new float[signal.Length];
            frequency.Fill(pitch, tone);
            width.Fill(widths, tone);
            float phase = 0;

            for (int i = 0; i < signal.Length; i++)
            {
                float step = pitch[i] / Numbers.RATE;
                signal[i] += wave(phase, step, widths[i]);
                phase += step;
                phase -= MathF.Floor(phase);
            }
        };
    }

    /// <summary>Smooths the jump of a wave, to avoid aliasing.</summary>
    private static float Edge(float phase, float step)
    {
        if (phase < step)
        {
            float part = phase / step;
            return part + part - part * part - 1;
        }

        if (phase > 1 - step)
        {
            float part = (phase - 1) / step;
            return part * part + part + part + 1;
        }

        return 0;
    }
}
