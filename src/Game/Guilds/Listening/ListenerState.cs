using GuildProtocol;

namespace Game.Guilds;

/// <summary>The last state that was reported to one listener. New states of the record are compared with it and raised as that listener's events.</summary>
internal sealed class ListenerState(NodeListener listener)
{
    private GuildSnapshot? known;

    public NodeListener Listener => listener;

    public string[] Fields { get; } = RecordPath.Split(listener.Node, listener.Path).Fields;

    public void Update(GuildSnapshot record)
    {
        GuildSnapshot now = Fields.Aggregate(record, static (node, field) => node.Child(field));
        GuildSnapshot? before = known;
        known = now;
        if (now == before)
            return;

        IEnumerable<GuildSnapshot> events = listener.Event switch
        {
            ENodeEvent.ChildAdded => Except(now, before),
            ENodeEvent.ChildRemoved => Except(before, now),
            _ => [now],
        };
        foreach (GuildSnapshot snapshot in events)
            Listeners.Call(listener.Handler, snapshot);
    }

    private static IEnumerable<GuildSnapshot> Except(GuildSnapshot? node, GuildSnapshot? other) =>
        node?.Children.ExceptBy(other?.Children.Select(static child => child.Key) ?? [], static child => child.Key) ?? [];
}
