using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Keeps a list of behaviours for each kind of update. A class that does not override an update is never called for it. A behaviour
/// enabled during one phase of the frame joins the next phase.
/// </summary>
internal sealed class BehaviourLists(Host host)
{
    private static readonly ConcurrentDictionary<Type, bool[]> Wants = new();

    private readonly StepList[] lists = [new(0), new(1), new(2), new(3)];
    private readonly List<Behaviour> joining = [];

    /// <summary>The number of update calls per frame, for tests and the developer console.</summary>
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
        // The list grows during the loop: a behaviour enabled by another's start joins this phase too.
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
