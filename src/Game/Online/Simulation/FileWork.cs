namespace Game.Online;

/// <summary>Runs the file access of the stand-ins beside the frame, one job after the other.</summary>
public sealed class FileWork(Host host) : IDisposable
{
    private Task last = Task.CompletedTask;

    /// <summary>
    /// The job must not touch the host. A host with a seed runs it at once: its clocks do not wait for other threads, and
    /// the same seed has to end the same way.
    /// </summary>
    public Task<T> Run<T>(Func<T> job)
    {
        Task<T> task;
        if (host.Options.Seed != null)
            (task = new Task<T>(job)).RunSynchronously(TaskScheduler.Default);
        else
            task = last.ContinueWith(_ => job(), TaskScheduler.Default);

        last = task;
        return task;
    }

    /// <summary>Finishes the waiting jobs before the game ends.</summary>
    public void Dispose() => Task.WhenAny(last).Wait();
}
