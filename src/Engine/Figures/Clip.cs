namespace Engine;

/// <summary>
/// One movement by name: keys for the bones that take part, and events at certain times. A clip knows bones by name
/// only, so rigs that name them alike share it. Times in seconds; turns in degrees clockwise, ways in art units,
/// all seen from a figure that looks right and measured from its rest pose.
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

    /// <summary>Its end flows into its beginning.</summary>
    public bool IsCycle { get; }

    /// <summary>Adds its changes to what the tracks below show, in place of replacing them.</summary>
    public bool IsAdded { get; private set; }

    /// <summary>How long the movement before it fades into this one.</summary>
    public float Mix { get; private set; } = 0.1f;

    /// <summary>Over this time a clip on an upper track takes over at its start, and gives back at its end.</summary>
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

    /// <summary>Width as a factor: 1 at rest.</summary>
    public Clip Wide(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Wide, keys);

    public Clip Tall(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Tall, keys);

    public Clip Size(string bone, params ReadOnlySpan<PoseKey> keys) => Wide(bone, keys).Tall(bone, keys);

    /// <summary>Wide where it is not tall, as soft things are: 1.1 makes it a tenth wider and as much lower.</summary>
    public Clip Squash(string bone, params ReadOnlySpan<PoseKey> keys)
    {
        Span<PoseKey> tall = stackalloc PoseKey[keys.Length];

        for (int i = 0; i < keys.Length; i++)
            tall[i] = keys[i] with { Value = 2 - keys[i].Value };

        return Wide(bone, keys).Tall(bone, tall);
    }

    /// <summary>1 is fully there, 0 invisible.</summary>
    public Clip Fade(string bone, params ReadOnlySpan<PoseKey> keys) => AddFactor(bone, Channel.Fade, keys);

    /// <summary>The picture that the bone shows from a time on: "eyes.shut", the bone's own name, or "" for none.</summary>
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

    /// <summary>A piece of this clip as one of its own, with the events that lie in it.</summary>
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

    /// <summary>The same movement from its end to its beginning: who runs forward backs off.</summary>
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

    /// <summary>Holds the pose of one moment of this clip, as a loop to which more can be added.</summary>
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
