using Game.App;
using Game.Core;
using Game.Data;

namespace Game.Tests.Progression;

/// <summary>A started game on files that outlive it, so that a test can close it and come back later.</summary>
internal sealed class ProgressionFixture : IDisposable
{
    private readonly MemoryStorage files = new();

    public ProgressionFixture() => Host = Start(new HostOptions().UtcStart);

    public Host Host { get; private set; }

    public PlayerData Player => Host.Get<PlayerContext>().PlayerData;

    public T Get<T>() where T : class => Host.Get<T>();

    public void ReachLevel(int level) => Player.ExpHandler.Add(80L * (level - 1) * (level - 1));

    public void Restart(double secondsLater = 0)
    {
        Host.Frame();
        DataManager.Save.SaveData();
        DateTime then = UtcClock.Now.AddSeconds(secondsLater);
        Host.Dispose();
        Host = Start(then);
    }

    public void Pass(double seconds)
    {
        UtcClock.Set(UtcClock.Now.AddSeconds(seconds));
        Host.Frame();
    }

    public void Dispose() => Host.Dispose();

    private Host Start(DateTime? utc)
    {
        Host host = Startup.Start(new HostOptions { Storage = files, UtcStart = utc });
        host.Get<Architecture>().StartServices();
        return host;
    }
}
