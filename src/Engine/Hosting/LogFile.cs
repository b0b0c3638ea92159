using System.Globalization;

namespace Engine;

/// <summary>
/// Writes a host's log to a file. When the file is full, it replaces the previous full one, so both together never
/// exceed twice the limit.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";
    public const string OlderName = "log.old.txt";

    private readonly LogBook log;
    private readonly string folder;
    private readonly long limit;
    private StreamWriter? writer;
    private bool isBroken;

    public LogFile(LogBook log, string folder, long limit = 1 << 20)
    {
        (this.log, this.folder, this.limit) = (log, folder, limit);
        foreach (LogLine line in log.Lines)
            Write(line);
        log.Written += Write;
    }

    public void Dispose()
    {
        log.Written -= Write;
        Close();
    }

    private void Write(LogLine line)
    {
        if (isBroken)
            return;

        try
        {
            string path = Path.Combine(folder, Name);
            if (writer?.BaseStream.Position >= limit)
            {
                Close();
                HeldFile.WaitFor(() => File.Move(path, Path.Combine(folder, OlderName), overwrite: true));
            }

            // Flushes each line, so that a crash loses none.
            writer ??= new StreamWriter(HeldFile.WaitFor(() => new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0))) { AutoFlush = true };
            writer.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line.Level}: {line.Text}"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            isBroken = true;
            log.Write(LogLevel.Warning, $"[Log] {Name} cannot be written: {error.Message}");
        }
    }

    private void Close()
    {
        writer?.BaseStream.Dispose();
        writer = null;
    }
}
