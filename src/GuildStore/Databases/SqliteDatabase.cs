using System.Collections.Concurrent;
using System.Data.Common;
using Dapper;
using Microsoft.Data.Sqlite;

namespace GuildStore;

/// <summary>A file, or memory, with one writer. All calls block, also those that return a task.</summary>
/// <param name="file">Null keeps the database in memory.</param>
public sealed class SqliteDatabase(string? file) : Database
{
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private readonly SemaphoreSlim writing = new(1);
    private readonly ConcurrentBag<SqliteConnection> readers = [];
    private SqliteConnection? writer;

    public override string Name => file ?? "a database in memory";

    /// <summary>If set, a damaged file is renamed and reported here, and an empty database takes its place.</summary>
    public Action<string>? SetAside { get; init; }

    internal override bool IsShared => false;

    internal override string KeyType => "TEXT";

    internal override string ForUpdate => "";

    internal override string Find => "instr";

    private SqliteConnection Writer => writer ?? throw new ObjectDisposedException(Name);

    public static string FileIn(string folder, string root) => Path.GetFullPath(Path.Combine(folder, root + ".db"));

    public override void Dispose()
    {
        writing.Wait();
        while (readers.TryTake(out SqliteConnection? reader))
            reader.Dispose();
        writer?.Dispose();
        writer = null;
        writing.Release();
    }

    internal override async Task Open()
    {
        try
        {
            await OpenWriter();
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase && SetAside != null)
        {
            Dispose();
            string damaged = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
            foreach (string ending in (string[])["-wal", "-shm", ""])
            {
                if (File.Exists(file + ending))
                    File.Move(file + ending, damaged + ending, overwrite: true);
            }

            SetAside($"{file} is damaged and was renamed to {damaged}.");
            await OpenWriter();
        }
    }

    internal override async Task<T> Read<T>(Func<DbConnection, Task<T>> work)
    {
        // A database in memory exists only in its one connection.
        if (file == null)
            return await Write(work, new Changes());

        ObjectDisposedException.ThrowIf(writer == null, this);
        SqliteConnection reader = readers.TryTake(out SqliteConnection? idle) ? idle : Connect();
        try
        {
            return await work(reader);
        }
        finally
        {
            readers.Add(reader);
        }
    }

    internal override async Task<T> Write<T>(Func<DbConnection, Task<T>> work, Changes changes)
    {
        await writing.WaitAsync();
        try
        {
            Writer.Execute("BEGIN IMMEDIATE");
            T result = await work(Writer);
            Writer.Execute("COMMIT");
            return result;
        }
        finally
        {
            RollBackIfOpen();
            writing.Release();
        }
    }

    private async Task OpenWriter()
    {
        if (file != null)
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        writer = Connect();
        if (SetAside != null && writer.ExecuteScalar<string>("PRAGMA quick_check(1)") is not "ok" and var problem)
            throw new SqliteException(problem, Corrupt);

        writer.Execute("PRAGMA synchronous = FULL");
        await Write(async connection =>
        {
            await Schema.Migrate(connection, this);
            return true;
        }, new Changes());

        // Set only after the version check, because it rewrites the file's header.
        writer.Execute("PRAGMA journal_mode = WAL");
    }

    /// <summary>Some errors, such as a full disk, end the transaction by themselves.</summary>
    private void RollBackIfOpen()
    {
        if (writer != null && SQLitePCL.raw.sqlite3_get_autocommit(writer.Handle) == 0)
            writer.Execute("ROLLBACK");
    }

    private SqliteConnection Connect()
    {
        SqliteConnection connection = new(new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = 3 }.ToString());
        connection.Open();
        return connection;
    }
}
