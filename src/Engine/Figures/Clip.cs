namespace Engine;

/// <summary>
/// A named movement: keys for some bones, and events at certain times. Bones are referred to by name, so skeletons
/// with equal names share clips. Times are in seconds, angles in degrees clockwise and distances in art units,
/// relative to the rest pose of a figure that faces right.
/// </summary>
public sealed class Clip
{
    private readonly List<ClipCurve> curves = [];
    private readonly List<ClipSwap> swaps = [];
    private readonly List<ClipEvent> events = [];

    private Clip(string name, float duration, bool isCycle)
    {
        Name = name;
        Duration = duration;
        IsCycle = isCycle;
    }

    public string Name { get; }

    public float Duration { get; }

    /// <summary>Whether the clip loops.</summary>
    public bool IsCycle { get; }

    /// <summary>Whether the clip's changes are added to the lower tracks instead of replacing them.</summary>
    public bool IsAdded { get; private set; }

    /// <summary>The duration of the cross-fade from the previous clip.</summary>
    public float Mix { get; private set; } = 0.1f;

    /// <summary>On an upper track, the duration of the fade at the start and at the end of the clip.</summary>
    public float SoftStart { get; private set; }

    public float SoftEnd { get; private set; }

    internal IReadOnlyList<ClipCurve> Curves => curves;

    internal IReadOnlyList<ClipSwap> Swaps => swaps;

    internal IReadOnlyList<ClipEvent> Events => events;

    public static Clip Cycle(string name, float duration) => new(name, duration, isCycle: true);

    public static Clip Once(string name, float duration) => new(name, duration, isCycle: false);

    public Clip Turn(string bone, params ReadOnlySpan<PoseKey> keys) => Add(bone, Channel.Turn, keys);

    public Clip Forth(string bone, params ReadOnlySpan<PoseKey> keys) => Add(bone, Channel.Forth, keys);

    public Clip Up(string bone, params ReadOnlySpan<PoseKey> keys) => Add(bone, Channel.Up, keys);

    /// <summary>The width as a factor. 1 is the rest pose.</summary>
    public Clip Wide(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Wide, keys);

    public Clip Tall(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Tall, keys);

    public Clip Size(string bone, params ReadOnlySpan<PoseKey> keys) => Wide(bone, keys).Tall(bone, keys);

    /// <summary>Changes the width and, in the opposite direction, the height: 1.1 makes the bone 10% wider and lower.</summary>
    public Clip Squash(string bone, params ReadOnlySpan<PoseKey> keys)
    {
        Span<PoseKey> tall = stackalloc PoseKey[keys.Length];

        for (int i = 0; i < keys.Length; i++)
            tall[i] = keys[i] with { Value = 2 - keys[i].Value };

        return Wide(bone, keys).Tall(bone, tall);
    }

    /// <summary>From 0 (invisible) to 1 (opaque).</summary>
    public Clip Fade(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Fade, keys);

    /// <summary>
    /// The picture that the bone shows from a time on: for example "eyes.shut", the bone's own name, or "" for
    /// none.
    /// </summary>
    public Clip Show(string bone, params ReadOnlySpan<(float Time, string Picture)> keys)
    {
        swaps.Add(new ClipSwap(bone, keys.ToArray()));
        return this;
    }

    public Clip Event(float time, string name)
    {
        int place = events.FindLastIndex(other => other.Time <= time) + 1;
        events.Insert(place, new ClipEvent(time, name));
        return this;
    }

    public Clip Added()
    {
        IsAdded = true;
        return this;
    }

    public Clip MixedOver(float seconds)
    {
        Mix = seconds;
        return this;
    }

    public Clip Soft(float start, float end)
    {
        SoftStart = start;
        SoftEnd = end;
        return this;
    }

    /// <summary>Creates a clip from a part of this one, including its events.</summary>
    public Clip Cut(string name, float from, float to)
    {
        var piece = new Clip(name, to - from, isCycle: false) { IsAdded = IsAdded, Mix = Mix };

        foreach (ClipCurve curve in curves)
            piece.curves.Add(curve with { Start = curve.Start + from });

        foreach (ClipSwap swap in swaps)
            piece.swaps.Add(swap with { Keys = [.. swap.Keys.Select(key => (key.Time - from, key.Picture))] });

        foreach (ClipEvent moment in events.Where(moment => moment.Time >= from && moment.Time < to))
            piece.events.Add(moment with { Time = moment.Time - from });

        return piece;
    }

    /// <summary>Creates the reversed clip, for example to run backwards.</summary>
    public Clip Backwards(string name)
    {
        const int keys = 24;
        Clip back = new(name, Duration, IsCycle) { IsAdded = IsAdded, Mix = Mix };

        foreach (ClipCurve curve in curves)
        {
            PoseKey[] reversed = [.. Enumerable.Range(0, keys + 1).Select(i => new PoseKey(Duration * i / keys, curve.Curve.At(curve.Start + Duration * (keys - i) / keys), Pace.Even))];
            back.curves.Add(new ClipCurve(curve.Bone, curve.Channel, new KeyCurve(reversed, IsCycle ? Duration : 0)));
        }

        foreach (ClipEvent moment in events)
            back.Event(Duration - moment.Time, moment.Name);

        return back;
    }

    /// <summary>Creates a loop that holds the pose at one moment of this clip. More keys can be added to it.</summary>
    public Clip Held(string name, float at, float duration)
    {
        Clip held = Cycle(name, duration);
        held.Mix = Mix;

        foreach (ClipCurve curve in curves)
            held.curves.Add(curve with { Curve = new KeyCurve([(0, curve.Curve.At(at))]), Start = 0 });

        foreach (ClipSwap swap in swaps)
        {
            if (swap.Keys.Any(key => key.Time <= at))
                held.swaps.Add(swap with { Keys = [(0, swap.Keys.Last(key => key.Time <= at).Picture)] });
        }

        return held;
    }

    public override string ToString() => Name;

    private Clip AddFactor(string bone, Channel channel, ReadOnlySpan<PoseKey> keys)
    {
        Span<PoseKey> changes = stackalloc PoseKey[keys.Length];

        for (int i = 0; i < keys.Length; i++)
            changes[i] = keys[i] with { Value = keys[i].Value - 1 };

        return Add(bone, channel, changes);
    }

    private Clip Add(string bone, Channel channel, ReadOnlySpan<PoseKey> keys)
    {
        curves.RemoveAll(curve => curve.Bone == bone && curve.Channel == channel);
        curves.Add(new ClipCurve(bone, channel, new KeyCurve(keys, IsCycle ? Duration : 0)));
        return this;
    }
}

internal readonly record struct ClipCurve(string Bone, Channel Channel, KeyCurve Curve, float Start = 0);

internal readonly record struct ClipSwap(string Bone, (float Time, string Picture)[] Keys);

internal readonly record struct ClipEvent(float Time, string Name);
