namespace Engine;

/// <summary>The positions of a behaviour in the update lists, so that it can be removed without a search.</summary>
internal sealed class StepIndexes
{
    public readonly int[] At = [-1, -1, -1, -1];
    public bool[]? Wants;
    public bool IsJoining;
}

/// <summary>All behaviours with one kind of update, in the order in which they were enabled.</summary>
internal sealed class StepList(int index)
{
    /// <summary>At most one position in so many stays empty.</summary>
    private const int MostGaps = 4;

    private readonly List<Behaviour?> items = [];
    private int removed;

    public int Index => index;
    public int Count => items.Count - removed;

    public void Add(Behaviour behaviour)
    {
        if (behaviour.StepIndexes.At[index] >= 0)
            return;

        behaviour.StepIndexes.At[index] = items.Count;
        items.Add(behaviour);
    }

    public void Remove(Behaviour behaviour)
    {
        int at = behaviour.StepIndexes.At[index];
        if (at < 0)
            return;

        items[at] = null;
        behaviour.StepIndexes.At[index] = -1;
        removed++;
    }

    public void Run<TStep>(TimeKeeper time) where TStep : struct, IStep
    {
        Behaviour? called = null;
        for (int i = 0, count = items.Count; i < count; i++)
        {
            // One try block around the loop is free. After an exception, the loop continues with the next behaviour.
            try
            {
                for (; i < count; i++)
                {
                    called = items[i];
                    if (called != null)
                        TStep.Call(called, time);
                }
            }
            catch (Exception error)
            {
                called!.Fail(error);
            }
        }

        // Gaps cost little, and closing them touches every behaviour.
        if (removed > items.Count / MostGaps)
            Compact();
    }

    private void Compact()
    {
        int kept = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } behaviour)
                continue;

            behaviour.StepIndexes.At[index] = kept;
            items[kept++] = behaviour;
        }

        items.RemoveRange(kept, items.Count - kept);
        removed = 0;
    }
}
