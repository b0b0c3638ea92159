using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;
using GuildProtocol;
using Play;

namespace Bench.Guilds;

/// <summary>The screens of a full guild, its bosses, and what the guild costs a guest.</summary>
internal sealed class GuildGroup : BenchGroup
{
    public override string Name => "guild";

    public override void Run(Report report)
    {
        MeasureGuest(report);
        MeasureScreens(report);
        GuildBossTimings.Measure(report);
    }

    private static void MeasureScreens(Report report)
    {
        using GuildParty party = new();
        GuildGame game = party.Add("Ada");
        Guild guild = Populate(party, game);

        // For a player the store works on another thread, so here it must not answer within the frame that opens a screen.
        game.Latency = 0.1;
        MeasureOpening(report, game, guild);
        MeasureFilling(report, game, "with answers of 100 ms", aim: 0.5);
        game.Latency = 0;
        MeasureFilling(report, game, "on the embedded store", aim: 0.1);
        ScreenTiming.Scrolling<UIGuildInformationPanel, Member>(report, game.Host, "the member list", panel => panel.Show(guild));
        ScreenTiming.Scrolling<UIGuildActivityPanel, UIGuildActivityLeaderboard_Page.MemberModel>(report, game.Host, "the leaderboard", static panel => panel.Show(EGuildActivity.Leaderboard));
        ScreenTiming.Scrolling<UIGuildHallPanel, (string, string)>(report, game.Host, "the guild's log");
        ScreenTiming.Scrolling<UIGuildSearchPanel, Guild>(report, game.Host, "the notice board");
        MeasureRefresh(report, game.Host);
    }

    /// <summary>The open notice board reads its guilds again every ten seconds. The frames between are measured while it scrolls.</summary>
    private static void MeasureRefresh(Report report, Host host)
    {
        UIGuildSearchPanel board = PanelManager.Open<UIGuildSearchPanel>();
        report.AtMost("garbage of ten seconds of the notice board, with one request", Measure.Garbage(() => host.Run(10), runs: 3, warmUp: 1) / 1e3, 100, "KB");
        board.Deactivate();
    }

    /// <summary>Fills the player's guild, and the notice board with nine more.</summary>
    private static Guild Populate(GuildParty party, GuildGame game)
    {
        string guild = game.Host.FoundGuild("Foxes").GuildId!;
        LoadoutModel loadout = Loadouts.Of(EHero.NormalHero);
        for (int i = 1; i < Guild.MaxMembers; i++)
            party.AddBystander($"Member {i}", id => [new PutLoadout(id, loadout), new AddMember(id, guild), new Donate(i)]);
        for (int i = 1; i < 10; i++)
            party.AddBystander($"Founder {i}", id => [new CreateGuild(new Guild { GuildCreatorUID = id, GuildName = $"Guild {i}" })]);

        party.Run(3);
        game.Game.GoHome();
        game.Host.Renderer.Draw(new Batch());
        return game.Guilds.OwnGuild!;
    }

    private static void MeasureGuest(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        Service[] services = [game.Host.Get<GameGuildService>(), (Service)game.Host.Get<IGuildConnection>(), game.Host.Get<GuildOutboxSender>()];
        Action frame = () => Array.ForEach(services, static service => service.OnUpdate());
        report.AtMost("a frame of a guest's guild facade, connection and outbox", Measure.Milliseconds(frame), 0.001, "ms");
        report.AtMost("garbage of a frame of a guest's guild facade", Measure.Garbage(frame), 0, "B");
    }

    private static void MeasureOpening(Report report, GuildGame game, Guild guild)
    {
        Host host = game.Host;
        ScreenTiming.Opening<UIGuildSearchPanel>(report, host, "the notice board");
        ScreenTiming.Opening<UICreateGuildPanel>(report, host, "the charter");
        ScreenTiming.Opening<UIGuildEditFlagPanel>(report, host, "the flag editor");
        ScreenTiming.Opening<UIGuildHallPanel>(report, host, "the guild hall");
        ScreenTiming.Opening<UIGuildInformationPanel>(report, host, "the guild's information", panel => panel.Show(guild));
        ScreenTiming.Opening<UIGuildRequestsPanel>(report, host, "the list of requests");
        ScreenTiming.Opening<UIGuildMemberProfilePanel>(report, host, "a profile", panel => panel.Show(game.Guilds.Member));
        ScreenTiming.Opening<UIGuildActivityPanel>(report, host, "the activity screen");
        ScreenTiming.Opening<UIGuildEventHeroBorrowPanel>(report, host, "the hero choice", ShowToday);
    }

    private static void MeasureFilling(Report report, GuildGame game, string where, double aim)
    {
        report.AtMost($"the hall of 30 is filled {where}", Fill<UIGuildHallPanel>(game, null, static hall =>
            hall.Roster.Members.Count == Guild.MaxMembers && hall.FindBelow<UIGuildActivityMessagesView>()!.Count == Guild.MaxMembers), aim, "s");
        report.AtMost($"the leaderboard of 30 is filled {where}", Fill<UIGuildActivityPanel>(game, static panel => panel.Show(EGuildActivity.Leaderboard), static panel =>
            panel.FindBelow<UIGuildActivityLeaderboard_Page>()!.Members.Count == Guild.MaxMembers), aim, "s");
        report.AtMost($"the hero choice of 30 is filled {where}", Fill<UIGuildEventHeroBorrowPanel>(game, ShowToday, static panel => panel.IsFilled), aim, "s");
    }

    private static void ShowToday(UIGuildEventHeroBorrowPanel panel) => panel.Show(Host.Current.Get<GuildEventServices>().GuildEvents[0]);

    /// <summary>The median of five openings without cached records. A frame counts as its 0.02 s, or as what it really took if that is more.</summary>
    private static double Fill<T>(GuildGame game, Action<T>? show, Func<T, bool> isFilled) where T : Panel => Enumerable.Range(0, 5).Select(_ =>
    {
        game.Host.Run(2);
        game.Guilds.Cache.MemberCache.Clear();
        long start = Stopwatch.GetTimestamp();
        T panel = PanelManager.Open(show);
        double seconds = 0;
        for (; !isFilled(panel) && seconds < 5; start = Stopwatch.GetTimestamp())
        {
            game.Host.Frame();
            seconds += Math.Max(0.02, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }

        panel.Deactivate();
        return seconds;
    }).Order().ElementAt(2);
}
