using GuildProtocol;

namespace Game.Guilds;

/// <summary>The game's one connection to the guild database. Answers and events are handled on the game's thread.</summary>
public interface IGuildConnection
{
    /// <summary>In seconds of real time.</summary>
    const float DefaultTimeout = 5;

    event Action<EGuildConnection>? StateChanged;

    EGuildConnection State { get; }

    /// <summary>Why the last attempt to connect failed; empty while connected.</summary>
    string Problem { get; }

    /// <summary>Empty while the connection is closed.</summary>
    string PlayerId { get; }

    /// <summary>The server's address, or "embedded".</summary>
    string Address { get; }

    /// <summary>The id of the database that was reached last; empty before the first connection.</summary>
    string DatabaseId { get; }

    /// <summary>Sends a request, and again after a reconnection, and returns a success or the failure of a rule.</summary>
    /// <exception cref="GuildRefusedException">The player lacks the right, or the request breaks a limit.</exception>
    /// <exception cref="GuildUnavailableException">The connection is closed or the database does not work.</exception>
    /// <exception cref="TimeoutException">There was no answer. A command may have happened all the same.</exception>
    Task<Answer> Ask(Request request, float timeout = DefaultTimeout);

    /// <summary>The listener stays through reconnections and changes of account. Adding an equal one again does nothing.</summary>
    void AddListener(NodeListener listener);

    void RemoveListener(NodeListener listener);
}
