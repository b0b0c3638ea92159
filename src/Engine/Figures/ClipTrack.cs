namespace Engine;

/// <summary>One of a figure's tracks, with the cross-fade between its clips.</summary>
internal sealed class ClipTrack
{
    // The state of the track when its clip was replaced: the strength of each channel, and its value multiplied by that.
    private float[] oldWeights = [];
    private float[] oldValues = [];
    private float mixTime;
    private bool isJustCleared;

    public ClipEntry? Current { get; private set; }

    public List<ClipEntry> Queue { get; } = [];

    /// <summary>The last empty entry, to be used again.</summary>
    public ClipEntry? Empty { get; set; }

    /// <summary>Whether the current loop has finished a cycle since another clip was queued.</summary>
    public bool IsCycleOver { get; set; }

    /// <summary>The caller may still change the fade of a clip that has just begun.</summary>
    private bool IsMixing => mixTime < Current?.Mix;

    public void Replace(ClipEntry? entry, Pose pose)
    {
        float length = entry?.Mix ?? 0;

        // The next clip also fades from a clip that was cleared in the same frame.
        if (!isJustCleared && (length > 0 || entry == null))
            Keep(pose.Values.Length);
        if (length > 0)
            Unwind(entry!);

        isJustCleared = entry == null;
        Current = entry;
        IsCycleOver = false;
        mixTime = 0;
    }

    /// <summary>Clears the pose that the next clip would fade from.</summary>
    public void Forget()
    {
        Array.Clear(oldWeights);
        Array.Clear(oldValues);
        mixTime = float.PositiveInfinity;
    }

    public void Advance(float delta)
    {
        isJustCleared = false;
        mixTime += delta;

        if (Current is { IsEmpty: true } && !IsMixing && Queue.Count == 0)
            Current = null;
    }

    public void Apply(Pose pose)
    {
        if (Current == null)
            return;

        if (IsMixing)
            ApplyMixed(pose.Values);
        else if (!Current.IsEmpty)
            ApplyPlain(pose.Values);

        if (!Current.IsEmpty)
            pose.Show(Current.Binding!.Swaps, Current.Time);
    }

    private void ApplyPlain(float[] values)
    {
        float weight = Current!.Weight;
        float keep = Current.Binding!.Clip.IsAdded ? 1 : 1 - weight;

        foreach (BoundCurve curve in Current.Binding.Curves)
            values[curve.Place] = values[curve.Place] * keep + curve.At(Current.Time) * weight;
    }

    private void ApplyMixed(float[] values)
    {
        Span<float> weights = stackalloc float[values.Length];
        Span<float> changes = stackalloc float[values.Length];
        Mix(weights, changes);

        for (int i = 0; i < values.Length; i++)
            values[i] = values[i] * (1 - weights[i]) + changes[i];
    }

    /// <summary>Adds the current state of the track, including the clip that fades out.</summary>
    private void Mix(Span<float> weights, Span<float> changes)
    {
        weights.Clear();
        changes.Clear();
        float share = 1;

        if (IsMixing)
        {
            share = mixTime / Current!.Mix;
            share = share * share * (3 - 2 * share);

            for (int i = 0; i < weights.Length; i++)
            {
                weights[i] = oldWeights[i] * (1 - share);
                changes[i] = oldValues[i] * (1 - share);
            }
        }

        if (Current is not { IsEmpty: false })
            return;

        share *= Current.Weight;
        float cover = Current.Binding!.Clip.IsAdded ? 0 : share;

        foreach (BoundCurve curve in Current.Binding.Curves)
        {
            weights[curve.Place] += cover;
            changes[curve.Place] += curve.At(Current.Time) * share;
        }
    }

    private void Keep(int size)
    {
        Span<float> weights = stackalloc float[size];
        Span<float> changes = stackalloc float[size];
        Mix(weights, changes);

        if (oldWeights.Length == 0)
        {
            oldWeights = new float[size];
            oldValues = new float[size];
        }

        weights.CopyTo(oldWeights);
        changes.CopyTo(oldValues);
    }

    /// <summary>Takes full turns off the old pose, or adds them, so that each bone goes the shorter way to the next clip.</summary>
    private void Unwind(ClipEntry next)
    {
        for (int i = (int)Channel.Turn; i < oldValues.Length; i += Pose.CHANNELS)
            oldValues[i] = MathF.IEEERemainder(oldValues[i], 360);

        foreach (BoundCurve curve in next.Binding?.Curves ?? [])
        {
            if (curve.Place % Pose.CHANNELS != (int)Channel.Turn)
                continue;

            float start = curve.At(next.Time);
            oldValues[curve.Place] = start + MathF.IEEERemainder(oldValues[curve.Place] - start, 360);
        }
    }
}
