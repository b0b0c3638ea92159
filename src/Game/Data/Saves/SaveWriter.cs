using System.Collections.Concurrent;

namespace Game.Data;

/// <summary>Encodes and writes sections in the background, in order. A failed write is repeated.</summary>
internal sealed class SaveWriter(SaveFolder folder, Func<byte[], byte[]> encode)
{
    private const int Pause = 1000;

    private readonly Lock gate = new();
    private readonly Dictionary<string, byte[]> known = [];
    private Dictionary<string, byte[]> waiting = [];
    private Task work = Task.CompletedTask;

    // In milliseconds since the machine started, as the device's clock may change.
    private long nextTry;

    private string? problem;

    /// <summary>Problems of the background thread, which the game's thread logs.</summary>
    public ConcurrentQueue<string> Reports { get; } = new();

    /// <summary>Queues the sections that changed in one frame. Those with the same content as last time are skipped.</summary>
    public void Write(Dictionary<string, byte[]> sections)
    {
        lock (gate)
            foreach ((string key, byte[] json) in sections)
                if (!known.TryGetValue(key, out byte[]? last) || !json.AsSpan().SequenceEqual(last))
                    waiting[key] = known[key] = json;
    }

    /// <summary>Called when the files were deleted, so that everything is written again.</summary>
    public void Forget()
    {
        work.Wait();
        waiting.Clear();
        known.Clear();
    }

    /// <summary>Continues to write, unless it is busy or has just failed.</summary>
    public void Continue()
    {
        lock (gate)
            if (waiting.Count > 0 && work.IsCompleted && Environment.TickCount64 >= nextTry)
                work = Task.Run(WriteWaiting);
    }

    /// <summary>Blocks until everything is on disk. Returns false when writing fails.</summary>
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
                // Logs a repeated problem only once, since a disk can stay full for hours.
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
