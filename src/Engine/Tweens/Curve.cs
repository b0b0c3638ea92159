namespace Engine;

/// <summary>A point of a curve with its slopes before and after. Slopes are 0 by default.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0)
{
    public static implicit operator CurveKey((float Time, float Value) key) => new(key.Time, key.Value);
}

/// <summary>A value over time, interpolated between a few keys. It is constant before the first and after the last key.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A curve needs a key.", nameof(keys));

        this.keys = [.. keys.OrderBy(key => key.Time)];
    }

    public IReadOnlyList<CurveKey> Keys => keys;

    public int Count => keys.Length;

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    /// <summary>Connects the points with straight lines.</summary>
    public static Curve Straight(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];

        for (int i = 0; i < points.Length; i++)
            keys[i] = new CurveKey(points[i].Time, points[i].Value, Slope(i - 1), Slope(i));

        return new Curve(keys);

        float Slope(int i) => i < 0 || i >= points.Length - 1 || points[i + 1].Time == points[i].Time
            ? 0
            : (points[i + 1].Value - points[i].Value) / (points[i + 1].Time - points[i].Time);
    }

    public float At(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;

        for (int i = 1; i < keys.Length; i++)
            if (time < keys[i].Time)
                return Between(keys[i - 1], keys[i], time);

        return keys[^1].Value;
    }

    private static float Between(in CurveKey left, in CurveKey right, float time)
    {
        float span = right.Time - left.Time;
        float part = (time - left.Time) / span;
        float rest = 1 - part;

        return rest * rest * ((1 + 2 * part) * left.Value + part * span * left.Out)
            + part * part * ((1 + 2 * rest) * right.Value - rest * span * right.In);
    }
}
