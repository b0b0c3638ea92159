using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Knows who wants which step. A class that does not override a step is never called for it. What is enabled during
/// one phase of the frame joins the next one.
/// </summary>
internal sealed class BehaviourLists(Host host)
{
    private static readonly ConcurrentDictionary<Type, bool[]> Wants = new();

    private readonly StepList[] lists = [new(0), new(1), new(2), new(3)];
    private readonly List<Behaviour> joining = [];

    /// <summary>How many steps are called in a frame: for tests and the developer's console.</summary>
    public int Count => lists.Sum(list => list.Count);

    public void Join(Behaviour behaviour)
    {
        if (behaviour.StepIndexes.IsJoining)
            return;

        behaviour.StepIndexes.IsJoining = true;
        joining.Add(behaviour);
    }

    public void Leave(Behaviour behaviour)
    {
        foreach (StepList list in lists)
            list.Remove(behaviour);
    }

    public void Run<TStep>() where TStep : struct, IStep
    {
        StartJoining();
        lists[TStep.Index].Run<TStep>(host.Time);
    }

    private void StartJoining()
    {
        // Grows while it is walked: who is enabled by a start still joins this phase.
        for (int i = 0; i < joining.Count; i++)
        {
            Behaviour behaviour = joining[i];
            behaviour.StepIndexes.IsJoining = false;
            if (behaviour.IsEnabled)
                behaviour.Start();
            if (behaviour.IsEnabled)
                AddToLists(behaviour);
        }

        joining.Clear();
    }

    private void AddToLists(Behaviour behaviour)
    {
        bool[] wants = behaviour.StepIndexes.Wants ??= Wants.GetOrAdd(behaviour.GetType(), FindSteps);
        foreach (StepList list in lists)
        {
            if (wants[list.Index])
                list.Add(behaviour);
        }
    }

    private static bool[] FindSteps(Type type) =>
    [
        Overrides(type, "OnFixedUpdate"), Overrides(type, "OnUpdate"), Overrides(type, "OnAnimate"), Overrides(type, "OnLateUpdate"),
    ];

    private static bool Overrides(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic, [typeof(float)])?.DeclaringType != typeof(Behaviour);
}

/// <summary>Where a behaviour stands in the lists of steps, so that it leaves them without a search.</summary>
internal sealed class StepIndexes
{
    public readonly int[] At = [-1, -1, -1, -1];
    public bool[]? Wants;
    public bool IsJoining;
}

/// <summary>All behaviours that want one kind of step, in the order in which they were enabled.</summary>
internal sealed class StepList(int index)
{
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
            // One guard around the whole walk costs nothing; after a failure the walk goes on behind it.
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

        if (removed > 0)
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

internal interface IStep
{
    static abstract int Index { get; }

    static abstract void Call(Behaviour behaviour, TimeKeeper time);
}

internal readonly struct FixedUpdateStep : IStep
{
    public static int Index => 0;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallFixedUpdate(TimeKeeper.Step);
}

internal readonly struct UpdateStep : IStep
{
    public static int Index => 1;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallUpdate(time.Delta(behaviour.Time));
}

internal readonly struct AnimateStep : IStep
{
    public static int Index => 2;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallAnimate(time.Delta(behaviour.Time));
}

internal readonly struct LateUpdateStep : IStep
{
    public static int Index => 3;

    public static void Call(Behaviour behaviour, TimeKeeper time) => behaviour.CallLateUpdate(time.Delta(behaviour.Time));
}
