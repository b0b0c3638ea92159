namespace Content.Sound;

/// <summary>The note that a recipe is played with: frequency, strength and duration.</summary>
internal readonly record struct Tone(float Frequency, float Strength, float Held, uint Seed);

/// <summary>
/// A value that can change over time: "440" is constant, "440>220@0.1>110@0.5" glides to 220 within 0.1 s, then to 110.
/// "n" is the frequency of the note and "v" its strength: "n*2.01", "400*v".
/// </summary>
internal sealed class Curve
{
    private readonly record struct Point(float Factor, int Notes, int Strengths, float Time)
    {
        public float Value(in Tone tone)
        {
            float value = Factor;

            for (int i = 0; i < Notes; i++)
                value *= tone.Frequency;

            for (int i = 0; i < Strengths; i++)
                value *= tone.Strength;

            return value;
        }
    }

    private readonly List<Point> points = [];

    public static Curve? Parse(string text)
    {
        Curve curve = new();

        foreach (string piece in text.Split('>'))
        {
            string[] sides = piece.Split('@');
            float? time = sides.Length == 1 ? (curve.points.Count == 0 ? 0 : null) : Numbers.Parse(sides[1]);
            float factor = 1;
            int notes = 0, strengths = 0;

            foreach (string word in sides[0].Split('*'))
            {
                if (word == "n")
                    notes++;
                else if (word == "v")
                    strengths++;
                else if (Numbers.Parse(word) is { } number)
                    factor *= number;
                else
                    return null;
            }

            if (time is not { } at || (curve.points.Count > 0 && at <= curve.points[^1].Time))
                return null;

            curve.points.Add(new Point(factor, notes, strengths, at));
        }

        return curve;
    }

    public float Start(in Tone tone) => points[0].Value(tone);

    /// <summary>Writes the value for each sample. Glides are exponential, as ears expect, unless one end is 0.</summary>
    public void Fill(Span<float> values, in Tone tone)
    {
        int at = Math.Min(values.Length, Numbers.Samples(points[0].Time));
        values[..at].Fill(points[0].Value(tone));

        for (int i = 0; i < points.Count; i++)
        {
            float from = points[i].Value(tone);

            if (i + 1 == points.Count)
            {
                values[at..].Fill(from);
                return;
            }

            float to = points[i + 1].Value(tone);
            int end = Math.Min(values.Length, Numbers.Samples(points[i + 1].Time));
            int length = Numbers.Samples(points[i + 1].Time) - at;
            bool byFactor = from * to > 0;
            double step = byFactor ? Math.Pow(to / from, 1.0 / length) : (to - from) / length;
            double value = from;

            for (; at < end; at++)
            {
                values[at] = (float)value;
                value = byFactor ? value * step : value + step;
            }

            if (at == values.Length)
                return;
        }
    }
}
