using System.Collections.Concurrent;

namespace Game.Data;

/// <summary>Encodes and writes sections in the background, in order. A failed write is retried.</summary>
internal sealed class SaveWriter(SaveFolder folder, Func<byte[], byte[]> encode)
{
    private const int Pause = 1000;

    private readonly Lock gate = new();
    private readonly Dictionary<string, byte[]> known = [];
    private Dictionary<string, byte[]> waiting = [];
    private Task work = Task.CompletedTask;

    // In milliseconds since the start of the machine: the device's clock may be turned back by a day.
    private long nextTry;

    private string? problem;

    /// <summary>What went wrong; the frame takes it into the log.</summary>
    public ConcurrentQueue<string> Reports { get; } = new();

    /// <summary>Hands over all that changed in one frame, as JSON. What is as it was last time is not written again.</summary>
    public void Write(Dictionary<string, byte[]> sections)
    {
        lock (gate)
            foreach ((string key, byte[] json) in sections)
                if (!known.TryGetValue(key, out byte[]? last) || !json.AsSpan().SequenceEqual(last))
                    waiting[key] = known[key] = json;
    }

    /// <summary>The files are gone: everything has to be written again.</summary>
    public void Forget()
    {
        work.Wait();
        waiting.Clear();
        known.Clear();
    }

    /// <summary>Goes on with what waits, unless it is busy or has just failed.</summary>
    public void Continue()
    {
        lock (gate)
            if (waiting.Count > 0 && work.IsCompleted && Environment.TickCount64 >= nextTry)
                work = Task.Run(WriteWaiting);
    }

    /// <summary>Returns when all is on the disk, or false when the disk refuses it.</summary>
    public bool Flush()
    {
        work.Wait();
        lock (gate)
            work = waiting.Count == 0 ? Task.CompletedTask : Task.Run(WriteWaiting);
        work.Wait();
        lock (gate)
            return waiting.Count == 0;
    }

    private void WriteWaiting()
    {
        while (true)
        {
            Dictionary<string, byte[]> sections;
            lock (gate)
            {
                if (waiting.Count == 0)
                    return;
                (sections, waiting) = (waiting, []);
            }

            try
            {
                folder.Write(sections.AsParallel().ToDictionary(section => section.Key, section => encode(section.Value)));
                problem = null;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // A disk stays full for hours: one line is enough.
                if (problem != error.Message)
                    Reports.Enqueue($"[Save] {string.Join(", ", sections.Keys)} cannot be written and will be tried again: {error.Message}");
                problem = error.Message;
                KeepForLater(sections);
                return;
            }
        }
    }

    private void KeepForLater(Dictionary<string, byte[]> sections)
    {
        lock (gate)
        {
            foreach ((string key, byte[] json) in sections)
                waiting.TryAdd(key, json);
            nextTry = Environment.TickCount64 + Pause;
        }
    }
}
