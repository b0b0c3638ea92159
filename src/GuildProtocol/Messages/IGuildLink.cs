namespace GuildProtocol;

/// <summary>One connection to a store, from opening to closing. Its events are raised on any thread.</summary>
public interface IGuildLink : IDisposable
{
    /// <summary>Raised for each message, one at a time and in order.</summary>
    event Action<ServerMessage>? Received;

    bool IsClosed { get; }

    /// <summary>The name of the other end, which the player signs.</summary>
    string ServerName { get; }

    Task Open();

    /// <summary>Returns at once. Requests are handled in the order of sending; those that cannot be delivered get no answer.</summary>
    void Send(long number, string request);
}
