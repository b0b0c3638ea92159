using System.Diagnostics;
using Game.App;
using Game.Core;
using Game.Guilds;
using Game.Online;
using Game.UI;
using GuildStore;

namespace GuildTools;

/// <summary>Several games without a window on one thread, at the pace of real time. The sample, tests and benchmarks use it.</summary>
public sealed class HeadlessGames : IDisposable
{
    private static readonly TimeSpan LongestFrame = TimeSpan.FromSeconds(0.1);

    private readonly List<Host> hosts = [];
    private long lastFrame = Stopwatch.GetTimestamp();

    /// <param name="folder">Holds the saves, and the database if there is neither a server nor a store. Null keeps them in memory.</param>
    public Host Start(string player, string key, GuildAddress? server = null, Store? store = null, string? folder = null)
    {
        Host host = Startup.Start(
            new HostOptions { Seed = null, UtcStart = DateTime.UtcNow, Folder = folder },
            new GuildSettings { Server = server, SharedStore = store, Folder = folder, Player = new Account { Id = player, Key = key } });
        Scenes.Current.Add(PanelManager.CreateCanvas());
        host.Get<Architecture>().StartServices();
        hosts.Add(host);
        return host;
    }

    public void Frame()
    {
        double seconds = Math.Min(LongestFrame.TotalSeconds, Stopwatch.GetElapsedTime(lastFrame).TotalSeconds);
        lastFrame = Stopwatch.GetTimestamp();
        foreach (Host host in hosts)
        {
            host.Enter();
            host.Frame(seconds);
        }
    }

    /// <summary>False after the timeout.</summary>
    public bool RunUntil(Func<bool> condition, TimeSpan timeout)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Frame())
        {
            if (Stopwatch.GetElapsedTime(start) > timeout)
                return false;
            Thread.Sleep(2);
        }

        return true;
    }

    /// <summary>Starts a call in one game and plays all games until it has ended.</summary>
    public void Finish(Host host, Func<Task> call)
    {
        host.Enter();
        Task task = call();
        RunUntil(() => task.IsCompleted, TimeSpan.MaxValue);
        host.Enter();
        task.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish(Host, Func{Task})"/>
    public T Finish<T>(Host host, Func<Task<T>> call)
    {
        Task<T>? task = null;
        Finish(host, () => (Task)(task = call()));
        return task!.Result;
    }

    public void Dispose()
    {
        foreach (Host host in Enumerable.Reverse(hosts))
            host.Dispose();
    }
}
