namespace GuildStore;

/// <summary>One session's watch on one record, with what it has been sent. Only its <see cref="WatchedRecord"/> changes it.</summary>
internal sealed class Watcher(Session session, string player, long id, RecordPath path)
{
    private bool hasValue;
    private string? value;

    public Session Session => session;

    public RecordPath Path => path;

    /// <summary>The number of the last list entry that was sent.</summary>
    public long? After { get; set; }

    public bool IsDenied { get; private set; }

    public long SentCharacters { get; private set; }

    /// <param name="readers">Null for everybody.</param>
    public bool CheckRight(List<string>? readers) => !(IsDenied = readers != null && !readers.Contains(player));

    public void SendValue(JsonText? json)
    {
        if (hasValue && json?.Text == value)
            return;

        (hasValue, value) = (true, json?.Text);
        Send(new ServerMessage(id, Json: json) { IsState = true });
    }

    public void SendEntries(JsonText json, long last)
    {
        After = last;
        Send(new ServerMessage(id, Json: json));
    }

    private void Send(ServerMessage message)
    {
        SentCharacters += message.Json?.Text.Length ?? 0;
        session.Send(message);
    }
}
