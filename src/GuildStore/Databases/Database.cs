using System.Data.Common;

namespace GuildStore;

/// <summary>The differences between SQLite and PostgreSQL: connections, locks, notifications and some SQL keywords.</summary>
public abstract class Database : IDisposable
{
    public const string DefaultRoot = "Guilds-V1";

    /// <summary>The name of the database for the log, without the password.</summary>
    public abstract string Name { get; }

    /// <summary>Other servers may use it at the same time.</summary>
    internal abstract bool IsShared { get; }

    /// <summary>The type of a text column that sorts by code point.</summary>
    internal abstract string KeyType { get; }

    /// <summary>Follows a SELECT whose rows must stay unchanged until the transaction ends.</summary>
    internal abstract string ForUpdate { get; }

    /// <summary>The function that finds a text in another, case-sensitively.</summary>
    internal abstract string Find { get; }

    public abstract void Dispose();

    /// <summary>Creates the database if need be, and brings its schema up to date.</summary>
    /// <exception cref="InvalidDataException">A later version has written it.</exception>
    internal abstract Task Open();

    internal abstract Task<T> Read<T>(Func<DbConnection, Task<T>> work);

    /// <summary>
    /// Runs the work so that it happens completely or not at all, and again if it collides with other work. Completes when it is
    /// on the disk; work that comes at the same time shares the flush.
    /// </summary>
    /// <param name="changes">Filled by the work; other servers hear of them after the commit.</param>
    /// <param name="guild">The guild whose record the work locks, if any. Such work waits without taking a connection from others.</param>
    internal abstract Task<T> Write<T>(Func<DbConnection, Task<T>> work, Changes changes, string guild = "");

    /// <summary>The database's own clock, so that all servers agree about dates; null if the caller's clock holds.</summary>
    internal virtual Task<DateTime?> ReadClock() => Task.FromResult<DateTime?>(null);

    /// <summary>Reports the changes of other servers until it is cancelled.</summary>
    internal virtual Task Listen(Action<Changes> changed, Action<string> warn, CancellationToken stop) => Task.CompletedTask;
}
