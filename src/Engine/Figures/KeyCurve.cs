/*
 * Turns timed keys into cubic segments once, at construction, so that reading a value takes only a
 * short search and one polynomial. CreateSegments pairs each key with the next, SlopeAt supplies
 * the slopes at both ends, and Segment turns them into coefficients. At then finds the segment
 * that holds the time and evaluates it. A positive period adds a segment from the last key back to
 * the first.
 */
namespace Engine;

/// <summary>A value over time. Each section between two keys is a single cubic polynomial, which is cheap to evaluate.</summary>
public sealed class KeyCurve
{
    private readonly Segment[] segments;
    private readonly float period;

    /// <param name="keys">The keys in the order of their times.</param>
    /// <param name="period">If positive, the curve repeats after this time.</param>
    public KeyCurve(ReadOnlySpan<PoseKey> keys, float period = 0)
    {
        if (keys.IsEmpty)
            throw new ArgumentException("A curve needs a key.");

        this.period = period;
        First = keys[0].Value;
        Last = keys[^1].Value;
        segments = CreateSegments(keys, period);
    }

    public float First { get; }

    public float Last { get; }

    public float At(float time)
    {
        if (segments.Length == 0)
            return First;

        if (time < segments[0].Start)
        {
            if (period <= 0)
                return First;

            // A loop is still in its closing segment here, which is stored last. With a period of
            // 2 and a first key at 0.5, time 0.2 becomes 2.2. Only one period is added, so the
            // time must already lie within a cycle.
            time += period;
        }

        int i = segments.Length - 1;

        while (time < segments[i].Start)
            i--;

        return segments[i].At(time);
    }

    private static Segment[] CreateSegments(ReadOnlySpan<PoseKey> keys, float period)
    {
        // The last key of a loop is redundant if it repeats the first one.
        if (period > 0 && keys.Length > 1 && keys[^1].Time >= keys[0].Time + period)
            keys = keys[..^1];

        // A single key needs no segments, and At returns First for every time.
        if (keys.Length == 1)
            return [];

        bool isLoop = period > 0;
        var segments = new Segment[isLoop ? keys.Length : keys.Length - 1];

        for (int i = 0; i < segments.Length; i++)
        {
            PoseKey from = keys[i];
            PoseKey to = Next(keys, i, period);
            float length = to.Time - from.Time;
            // Slopes are per second, but a segment runs from 0 to 1, so they are scaled by its
            // length.
            float leaving = SlopeAt(keys, i, period) * length;
            float arriving = SlopeAt(keys, (i + 1) % keys.Length, period) * length;
            segments[i] = new Segment(from, to, leaving, arriving);
        }

        return segments;
    }

    // Zero at extrema and at the ends, otherwise the harmonic mean, which never overshoots.
    private static float SlopeAt(ReadOnlySpan<PoseKey> keys, int i, float period)
    {
        bool isEnd = i == 0 || i == keys.Length - 1;

        if (isEnd && period <= 0)
            return 0;

        PoseKey key = keys[i];
        PoseKey next = Next(keys, i, period);
        PoseKey before = i > 0 ? keys[i - 1] : keys[^1] with { Time = keys[^1].Time - period };

        // A pace shapes the segment before its key, so a key that touches a segment of another
        // pace is passed flat.
        if (key.Pace != Pace.Smooth || next.Pace != Pace.Smooth)
            return 0;

        float rise = (key.Value - before.Value) / MathF.Max(key.Time - before.Time, 0.0001f);
        float further = (next.Value - key.Value) / MathF.Max(next.Time - key.Time, 0.0001f);
        // The test for 0 also keeps the divisor from being zero. Slopes of 1 and 3 give 1.5.
        return rise * further <= 0 ? 0 : 2 * rise * further / (rise + further);
    }

    private static PoseKey Next(ReadOnlySpan<PoseKey> keys, int i, float period) =>
        i + 1 < keys.Length ? keys[i + 1] : keys[0] with { Time = keys[0].Time + period };

    private readonly struct Segment
    {
        private readonly float perSecond;
        private readonly float start;
        private readonly float linear;
        private readonly float square;
        private readonly float cube;
        private readonly float end;

        public Segment(PoseKey from, PoseKey to, float leaving, float arriving)
        {
            // The pace of the later key decides, and may replace the given slopes. Beyond peaks
            // about 10% past the change, at 0.58 of the segment.
            float change = to.Value - from.Value;

            (leaving, arriving) = to.Pace switch
            {
                Pace.Even => (change, change),
                Pace.Rush => (0, 3 * change),
                Pace.Brake => (3 * change, 0),
                Pace.Beyond => (4.7f * change, 0),
                _ => (leaving, arriving),
            };

            Start = from.Time;
            perSecond = 1 / MathF.Max(to.Time - from.Time, 0.0001f);
            start = from.Value;
            end = to.Value;

            // The coefficients stay zero, so At returns the start value until t reaches 1.
            if (to.Pace == Pace.Jump)
                return;

            linear = leaving;
            square = 3 * change - 2 * leaving - arriving;
            cube = leaving + arriving - 2 * change;
        }

        public float Start { get; }

        public float At(float time)
        {
            float t = (time - Start) * perSecond;
            return t >= 1 ? end : start + t * (linear + t * (square + t * cube));
        }
    }
}
