using Game.Battle;
using Game.Data;

namespace Play;

/// <summary>One bot's way through one world: it plays run after run, and spends between them what it has earned.</summary>
/// <param name="Hours">Of play, with the time at home.</param>
/// <param name="Layers">What tree and talents added in the last run.</param>
public sealed record Career(BotProfile Player, IReadOnlyList<CareerRun> Runs, IReadOnlyList<AttackTally> Attacks, double Hours, LayerBonus Layers)
{
    private const int MostRuns = 40;

    /// <summary>The time that the usual player is planned to need for a later world.</summary>
    private const double PlannedHours = 2.5;

    /// <summary>What a person spends on results and upgrades after a run; the bot buys in no time.</summary>
    private const double SecondsAtHome = 45;

    public bool HasWon => Runs[^1].Report.End == ERunEnd.Won;

    /// <summary>The stage in which the first run ended.</summary>
    public int FirstEnd => Runs[0].LastStage;

    /// <param name="dungeon">Counted from 0.</param>
    public static Career Play(int dungeon, BotProfile player, int seed, int mostRuns = MostRuns)
    {
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, HasViewers = false });
        PreparedSave.Apply(game.Host, dungeon, player.PlayTime);
        return Play(game, dungeon, new Bot(player, (ulong)seed), mostRuns);
    }

    /// <summary>Plays one world with the save that the game has.</summary>
    internal static Career Play(HeadlessGame game, int dungeon, Bot bot, int mostRuns = MostRuns)
    {
        AttackCounter attacks = new();
        List<CareerRun> runs = [];
        ResourcesSave wallet = DataManager.Save.Resources;
        double start = RealTime.Now;
        double Hours() => (RealTime.Now - start + (runs.Count * SecondsAtHome)) / 3600;

        while (runs.Count < mostRuns && runs is not [.., { Report.End: ERunEnd.Won }])
        {
            if (dungeon > 0)
                PreparedSave.Advance(game.Host, dungeon, Hours() / (PlannedHours * bot.Profile.PlayTime));
            Shopper.Spend(game.Host, dungeon);
            (int hero, int gun) = Shopper.Levels(game.Host);
            double goldBefore = wallet.GetResource(EResource.Gold);
            game.StartRunAt(stage: 1, dungeon);
            runs.Add(new CareerRun(game.Play(bot), hero, gun));

            if (runs[^1].Report.End == ERunEnd.Stuck)
                LevelStarter.Instance.Leave();
            game.LeaveResult();
            if (dungeon > 0)
                wallet.IncreaseResource(EResource.Gold, Math.Round((wallet.GetResource(EResource.Gold) - goldBefore) * Shopper.SideIncome));
        }

        return new Career(bot.Profile, runs, attacks.Tallies, Hours(), LayerBonus.Of(game.Host));
    }

    public IEnumerable<StageReport> VisitsOf(int stage) => Runs.SelectMany(static run => run.Report.Stages).Where(visit => visit.Stage == stage);

    /// <summary>How often the player entered a stage until clearing it for the first time.</summary>
    public int TriesAt(int stage) => Runs.TakeWhile(run => run.Report.StagesCleared < stage).Count(run => run.LastStage == stage) + 1;

    /// <summary>The run that first cleared a stage; null if none did.</summary>
    public CareerRun? FirstToClear(int stage) => Runs.FirstOrDefault(run => run.Report.StagesCleared >= stage);
}
