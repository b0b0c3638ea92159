/*
 * Visits the ordinary listeners of an event first and then the permanent ones. Just the channel
 * being visited is held in a broadcast, which keeps its indexes valid: the constructor opens the
 * first, MoveNext closes it before opening the second, and Dispose closes the last. A walk
 * therefore has to be disposed once, as foreach does.
 */
namespace Engine;

/// <summary>
/// Iterates over the listeners of one broadcast. Listeners added meanwhile wait for the next broadcast; removed ones are skipped.
/// </summary>
internal ref struct EventWalk
{
    private EventChannel? channel;
    private EventChannel? permanent;
    private int count;
    private int next;

    public EventWalk(int number, string name, Type form)
    {
        Host host = Host.Current;
        permanent = host.PermanentEvents.Find(number, name, form);
        // Both lookups come before Enter, so a signature mismatch throws while no broadcast is
        // open.
        Enter(host.Events.Find(number, name, form));
    }

    public Delegate Current { get; private set; } = null!;

    /// <summary>
    /// The foreach advances and disposes this copy, which carries the broadcast already begun by
    /// the constructor.
    /// </summary>
    public readonly EventWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        while (true)
        {
            while (next < count)
            {
                if (channel!.At(next++) is not { } handler)
                    continue;

                Current = handler;
                return true;
            }

            if (permanent == null)
                return false;

            channel?.EndBroadcast();
            Enter(permanent);
            permanent = null;
        }
    }

    public readonly void Dispose() => channel?.EndBroadcast();

    private void Enter(EventChannel? entered)
    {
        channel = entered;
        count = entered?.BeginBroadcast() ?? 0;
        next = 0;
    }
}
