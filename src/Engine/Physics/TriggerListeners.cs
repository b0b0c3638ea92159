/*
 * Passes trigger events to an object's listeners. Begin, Stay and End take the list from Of, skip
 * disabled listeners and call the rest through Guard, so that an exception in one is handed to its
 * Fail and the others still run.
 */
namespace Engine;

/// <summary>The cached trigger listeners of an object, refreshed when its components change.</summary>
internal sealed class TriggerListeners
{
    private readonly List<ITriggerListener> listeners = [];
    /// <summary>
    /// No count equals -1, so the next event searches again.
    /// </summary>
    private int components = -1;

    public void Forget() => components = -1;

    public void Begin(SceneObject target, Collider other)
    {
        foreach (ITriggerListener listener in Of(target))
            if (IsListening(listener))
                Guard(listener, other, static (one, other) => one.OnTriggerBegin(other));
    }

    public void Stay(SceneObject target, Collider other)
    {
        foreach (ITriggerListener listener in Of(target))
            if (IsListening(listener))
                Guard(listener, other, static (one, other) => one.OnTriggerStay(other));
    }

    public void End(SceneObject target, Collider other)
    {
        foreach (ITriggerListener listener in Of(target))
            if (IsListening(listener))
                Guard(listener, other, static (one, other) => one.OnTriggerEnd(other));
    }

    /// <summary>
    /// Each listener must also be a Behaviour, or the cast throws outside Guard's try.
    /// </summary>
    private static bool IsListening(ITriggerListener listener) => ((Behaviour)listener).IsEnabled;

    private static void Guard(ITriggerListener listener, Collider other, Action<ITriggerListener, Collider> call)
    {
        try
        {
            call(listener, other);
        }
        catch (Exception error)
        {
            ((Behaviour)listener).Fail(error);
        }
    }

    private List<ITriggerListener> Of(SceneObject target)
    {
        // Only the count is compared, so an instance must serve a single object, and swapping one
        // component for another needs Forget.
        if (components != target.Components.Count)
        {
            components = target.Components.Count;
            listeners.Clear();
            target.FindAll(listeners);
        }

        return listeners;
    }
}
