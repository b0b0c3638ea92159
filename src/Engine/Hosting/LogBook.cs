using System.Runtime.ExceptionServices;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The log of one host. Others write through <see cref="Logger"/>.</summary>
public sealed class LogBook(HostOptions options)
{
    private const int KeptLines = 500;

    private readonly Queue<LogLine> lines = new();
    private readonly HashSet<string> said = [];
    private Exception? firstError;

    public event Action<LogLine>? Written;

    /// <summary>The latest lines, oldest first.</summary>
    public IReadOnlyCollection<LogLine> Lines => lines;

    public void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            firstError ??= new InvalidOperationException(text);

        LogLine line = new(level, text);
        if (lines.Count == KeptLines)
            lines.Dequeue();
        lines.Enqueue(line);

        if (level >= options.ConsoleLevel)
            Print(line);

        Written?.Invoke(line);
    }

    /// <summary>Logs each distinct text only once: for bad content that is requested in every frame.</summary>
    public void WarnOnce(string text)
    {
        if (said.Add(text))
            Write(LogLevel.Warning, text);
    }

    /// <summary>Logs an exception with the name of the code that caused it.</summary>
    public void Error(string owner, Exception error)
    {
        firstError ??= error;
        Write(LogLevel.Error, $"[{owner}] {error}");
    }

    /// <summary>Runs an action and logs its exception instead of throwing.</summary>
    public void Guard(string owner, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Error(owner, error);
        }
    }

    /// <summary>Returns and clears the last error, for tests that expect it.</summary>
    public Exception? TakeError()
    {
        Exception? error = firstError;
        firstError = null;
        return error;
    }

    private static void Print(LogLine line)
    {
        try
        {
            if (line.Level == LogLevel.Info)
                Console.WriteLine(line.Text);
            else
                Console.Error.WriteLine($"{line.Level}: {line.Text}");
        }
        catch (IOException)
        {
            // Some desktops write it to a file, for which a full disk has no room.
        }
    }

    internal void EndFrame()
    {
        if (options.FailsOnError && TakeError() is { } error)
            ExceptionDispatchInfo.Throw(error);
    }
}
