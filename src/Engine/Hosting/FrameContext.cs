using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings what was awaited beside the frame (files, network) back to the thread of the game.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public override void Post(SendOrPostCallback call, object? state) => posted.Enqueue((call, state));

    public override SynchronizationContext CreateCopy() => this;

    public void Drain(LogBook log)
    {
        // What is posted meanwhile waits for the next frame.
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
