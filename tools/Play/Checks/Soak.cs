using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>
/// Plays rounds in one game, each with a battle of every mode, and looks for exceptions, battles that stand still and anything
/// that a round leaves behind.
/// </summary>
public sealed class Soak : IDisposable
{
    private const double SecondsToSettle = 4;

    private const double LongestTour = 6000;

    private readonly List<RunReport> reports = [];
    private readonly List<string> problems = [];
    private readonly HeadlessGame game;
    private readonly Bot bot;
    private readonly int seed;
    private readonly int dungeon;
    private Dictionary<string, int> baseline = [];

    /// <param name="seed">Chooses the bot, its hero's level, whether it has gems for revives, and the event.</param>
    /// <param name="dungeon">The world, counted from 0. A later one is played from its <see cref="PreparedSave"/>.</param>
    public Soak(int seed, int dungeon, bool hasViewers = true)
    {
        (this.seed, this.dungeon) = (seed, dungeon);
        bot = new Bot(BotProfile.All[seed % BotProfile.All.Count], (ulong)seed);
        game = GuildRuns.NewMember(seed % GuildRuns.Events, new HostOptions { Seed = (ulong)seed, HasViewers = hasViewers });
        PreparedSave.Apply(game.Host, dungeon);
        HeadlessGame.SetHeroLevel(DataManager.Save.User.GetHeroCurrent().Level + seed % 4 * 12);
        DataManager.Save.Resources.SetResource(EResource.Gem, seed % 2 * 120);
    }

    /// <summary>Plays a new game and ends it. The same arguments give the same fingerprint, with or without viewers.</summary>
    /// <param name="lastStage">Ends campaign runs early, after this stage.</param>
    public static SoakResult Play(int seed, int rounds, int dungeon, int lastStage = int.MaxValue, bool hasViewers = true)
    {
        using Soak soak = new(seed, dungeon, hasViewers);
        for (int round = 0; round < rounds && soak.problems.Count == 0; round++)
            soak.PlayRound(round, lastStage);
        return new SoakResult(soak.reports, soak.problems, $"{string.Join('\n', soak.reports)}\n{DataManager.Save.Resources.GetResource(EResource.Gold)} gold, {Dice.Value}");
    }

    /// <summary>One battle of each mode.</summary>
    public IReadOnlyList<string> PlayRound(int round, int lastStage = int.MaxValue)
    {
        Host host = game.Host;
        try
        {
            Fight(() => GuildRuns.Open(host, (seed + round) % GuildRuns.Events));
            Fight(() => EventRuns.Start(game, (EDungeonEvent)((seed + round) % (int)(EDungeonEvent.Stone + 1)), 2 * dungeon + 1));
            Fight(() =>
            {
                TowerRuns.PickAnyCards(host);
                TowerRuns.Start(game, 4 * dungeon + seed % 4);
            });
            Raid();
            Fight(game.StartRun, lastStage);
        }
        catch (Exception error)
        {
            problems.Add($"seed {seed}, battle {reports.Count + 1}: {error}");
            return problems;
        }

        // The first round creates what lives as long as the game.
        Dictionary<string, int> census = Census.Take(game.Host);
        if (round > 0 && host == game.Host)
            problems.AddRange(Census.Leftovers(baseline, census).Select(leftover => $"seed {seed}, round {round + 1}: left behind {leftover}"));
        baseline = census;
        return problems;
    }

    /// <summary>Visits every screen that the home screen leads to.</summary>
    public void SeeScreens()
    {
        Task<string?> walk = new ScreenTour(game.Hands).Explore();
        if (!game.Host.RunUntil(() => walk.IsCompleted, LongestTour) || walk.Result != null)
            problems.Add(walk.IsCompleted ? walk.Result! : "The tour of the screens does not end.");
        ComeHome();
        TakeStrongest();
    }

    public void Dispose() => game.Dispose();

    /// <summary>The tour has pressed every button, so the player may wear anything.</summary>
    private void TakeStrongest()
    {
        IReadOnlyDictionary<EHero, HeroSave> heroes = DataManager.Save.User.HeroSaves;
        game.Host.Get<HeroService>().Pick(heroes.Where(static hero => hero.Value.IsUnlocked).MaxBy(static hero => hero.Value.Level).Key);
        game.Host.Get<LoadoutService>().QuickEquip();
    }

    private void Fight(Action start, int lastStage = int.MaxValue)
    {
        start();
        RunReport report = game.Play(bot, lastStage);
        reports.Add(report);
        if (report.End is ERunEnd.Stuck or ERunEnd.Failed)
            problems.Add(report.ToString());
        problems.AddRange(report.WrongStats);
        if (report.End is ERunEnd.Stuck or ERunEnd.Stopped)
            LevelStarter.Instance.Leave();

        game.ConfirmResult();
        ComeHome();
    }

    private void Raid()
    {
        HallVisits.SetLevels(Math.Max(dungeon, 1));
        game.StartRaid(bot);
        RaidOutcome outcome = game.PlayRaid(bot);
        reports.Add(new RunReport(outcome.Stars > 0 ? ERunEnd.Won : ERunEnd.Lost, [], $"seed {seed}, a raid with {outcome.Stars} stars"));
        game.LeaveRaid();
        ComeHome();
    }

    private void ComeHome()
    {
        new Menus(game).GoHome();
        game.Host.Run(SecondsToSettle);
    }
}
