using System.Collections.Concurrent;

namespace Engine;

/// <summary>The synchronization context that resumes awaited background work (files, network) on the game's thread.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public override void Post(SendOrPostCallback call, object? state) => posted.Enqueue((call, state));

    public override SynchronizationContext CreateCopy() => this;

    public void Drain(LogBook log)
    {
        // Callbacks that are posted during the loop wait for the next frame.
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var work); count--)
        {
            try
            {
                work.Call(work.State);
            }
            catch (Exception error)
            {
                log.Error("work beside the frame", error);
            }
        }
    }
}
