using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;
using GuildProtocol;
using GuildStore;

namespace Play;

/// <summary>One player of a <see cref="GuildParty"/>: a headless game that has reached the guild, with a linked account.</summary>
public sealed class GuildGame : IDisposable
{
    private readonly string name;
    private UnsteadyLink? link;

    internal GuildGame(string name, Store store, HostOptions options)
    {
        this.name = name;
        Game = new HeadlessGame(options, Prepare, new GuildSettings { SharedStore = store, WrapLink = Wrap });
        DungeonSave progress = DataManager.Save.Dungeon;
        progress.CurrentDungeon = new GuildUnlockable().Dungeon;
        progress.Save();
        Array.ForEach(Enum.GetValues<EFeature>(), DataManager.Save.ButtonFeature.Unlock);
        Game.GoHome();
        Game.Host.LinkAccount(name);
        Game.GoHome();
    }

    public HeadlessGame Game { get; }

    /// <summary>Makes this game the current one of the thread.</summary>
    public Host Host
    {
        get
        {
            Game.Host.Enter();
            return Game.Host;
        }
    }

    public GameGuildService Guilds => Host.Get<GameGuildService>();

    /// <summary>Seconds from a request to its answer.</summary>
    public double Latency { get; set; }

    /// <summary>While true, every connection is lost at once.</summary>
    public bool IsCut { get; set; }

    /// <summary>With what text the server refuses new connections; null if it accepts them.</summary>
    public string? Refusal { get; set; }

    public void Dispose() => Host.Dispose();

    public override string ToString() => name;

    private void Prepare(Host host)
    {
        host.Add(FramePhase.End, "guild link", _ => Carry());

        // It would cover the buttons of the home screen at some time.
        host.Get<HomeFeatures>().OfferSubscription = null;
    }

    private UnsteadyLink Wrap(IGuildLink inner)
    {
        Host host = Engine.Host.Current;
        return link = new UnsteadyLink(inner, () => host.Time.Now(TimeKind.Real) + Latency / 2) { Refusal = Refusal };
    }

    private void Carry()
    {
        if (IsCut)
            link?.Dispose();
        link?.Deliver(RealTime.Now);
    }
}
