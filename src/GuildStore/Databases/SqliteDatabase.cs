using System.Collections.Concurrent;
using System.Data.Common;
using Dapper;
using Microsoft.Data.Sqlite;

namespace GuildStore;

/// <summary>
/// A file, or memory, with one writer. All calls block, also those that return a task. Work that comes while the writer is busy
/// waits, and is then written together with one flush.
/// </summary>
/// <param name="file">Null keeps the database in memory.</param>
public sealed class SqliteDatabase(string? file) : Database
{
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    /// <summary>Keeps the first of a large batch from waiting long for its answer.</summary>
    private const int JobsPerFlush = 100;

    private readonly SemaphoreSlim writing = new(1);
    private readonly ConcurrentBag<SqliteConnection> readers = [];
    private readonly Queue<Job> waiting = [];
    private bool isWriting;
    private FileStream? fileLock;
    private SqliteConnection? writer;

    public override string Name => file ?? "a database in memory";

    /// <summary>If set, a damaged file is renamed and reported here, and an empty database takes its place.</summary>
    public Action<string>? SetAside { get; init; }

    internal override bool IsShared => false;

    internal override string KeyType => "TEXT";

    internal override string ForUpdate => "";

    internal override string Find => "instr";

    private SqliteConnection Writer => writer ?? throw new ObjectDisposedException(Name);

    private bool IsInTransaction => writer != null && SQLitePCL.raw.sqlite3_get_autocommit(writer.Handle) == 0;

    public static string FileIn(string folder, string root) => Path.GetFullPath(Path.Combine(folder, root + ".db"));

    public override void Dispose()
    {
        writing.Wait();
        while (readers.TryTake(out SqliteConnection? reader))
            reader.Dispose();
        writer?.Dispose();
        writer = null;
        fileLock?.Dispose();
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

    internal override async Task<T> Write<T>(Func<DbConnection, Task<T>> work, Changes changes, string guild = "")
    {
        T? result = default;
        Job job = new(async connection => result = await work(connection));
        bool isFirst;
        lock (waiting)
        {
            waiting.Enqueue(job);
            (isFirst, isWriting) = (!isWriting, true);
        }

        if (isFirst)
            await WriteWaiting();
        await job.Done;
        return result!;
    }

    /// <summary>No job ends before the flush that it shares.</summary>
    private async Task WriteWaiting()
    {
        await writing.WaitAsync();
        List<Job> jobs = [];
        lock (waiting)
        {
            while (jobs.Count < JobsPerFlush && waiting.TryDequeue(out Job? job))
                jobs.Add(job);
        }

        try
        {
            Writer.Execute("BEGIN IMMEDIATE");
            foreach (Job job in jobs)
                await Run(job);
            Writer.Execute("COMMIT");
        }
        catch (Exception error)
        {
            jobs.ForEach(job => job.Error ??= error);
            if (IsInTransaction)
                Writer.Execute("ROLLBACK");
        }
        finally
        {
            writing.Release();
            bool hasMore;
            lock (waiting)
                hasMore = isWriting = waiting.Count > 0;

            // On another thread, so that the first caller does not write for all who come after it.
            if (hasMore)
                _ = Task.Run(WriteWaiting);
            jobs.ForEach(static job => job.End());
        }
    }

    /// <summary>A job that fails loses only its own changes, unless the error has ended the whole transaction, as a full disk does.</summary>
    private async Task Run(Job job)
    {
        Writer.Execute("SAVEPOINT job");
        try
        {
            await job.Work(Writer);
        }
        catch (Exception error) when (IsInTransaction)
        {
            job.Error = error;
            Writer.Execute("ROLLBACK TO job");
        }

        Writer.Execute("RELEASE job");
    }

    private async Task OpenWriter()
    {
        if (file != null)
            TakeOver(file);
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

    /// <summary>
    /// Keeps a second server or game out, which would not hear of changes, and creates the file so that only its owner can read it.
    /// SQLite gives its other files the same rights.
    /// </summary>
    private void TakeOver(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        try
        {
            fileLock = new FileStream(file + ".lock", OwnerOnly(FileMode.OpenOrCreate));
        }
        catch (IOException error) when (File.Exists(file + ".lock"))
        {
            throw new IOException($"{file} is in use by another server or game.", error);
        }

        new FileStream(file, OwnerOnly(FileMode.OpenOrCreate)).Dispose();
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    private static FileStreamOptions OwnerOnly(FileMode mode)
    {
        FileStreamOptions options = new() { Mode = mode, Access = FileAccess.ReadWrite, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private SqliteConnection Connect()
    {
        SqliteConnection connection = new(new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = 3 }.ToString());
        connection.Open();
        return connection;
    }

    private sealed class Job(Func<DbConnection, Task> work)
    {
        private readonly TaskCompletionSource done = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Func<DbConnection, Task> Work => work;

        public Exception? Error { get; set; }

        public Task Done => done.Task;

        public void End()
        {
            if (Error == null)
                done.SetResult();
            else
                done.SetException(Error);
        }
    }
}
