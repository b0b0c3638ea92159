using Game.Battle;
using Game.Data;

namespace Play;

/// <summary>Plays several runs in one game and looks for exceptions, runs that stand still and anything that a run leaves behind.</summary>
public static class Soak
{
    private const double SecondsToSettle = 4;

    /// <summary>The seed chooses the bot, its hero's level and whether it has gems for revives.</summary>
    /// <param name="dungeon">Counted from 0. A later world is played from its <see cref="PreparedSave"/>.</param>
    public static SoakResult Play(int seed, int runs, int lastStage = int.MaxValue, int dungeon = 0)
    {
        BotProfile profile = BotProfile.All[seed % BotProfile.All.Count];
        List<RunReport> reports = [];
        List<string> problems = [];
        string fingerprint = "";

        try
        {
            using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed });
            PreparedSave.Apply(game.Host, dungeon);
            HeadlessGame.SetHeroLevel(DataManager.Save.User.GetHeroCurrent().Level + seed % 4 * 12);
            DataManager.Save.Resources.SetResource(EResource.Gem, seed % 2 * 120);
            PlayRuns(game, new Bot(profile, (ulong)seed), runs, lastStage, reports, problems);
            fingerprint = $"{string.Join('\n', reports)}\n{DataManager.Save.Resources.GetResource(EResource.Gold)} gold, {Dice.Value}";
        }
        catch (Exception error)
        {
            problems.Add($"seed {seed}, run {reports.Count + 1}: {error}");
        }

        return new SoakResult(reports, problems, fingerprint);
    }

    private static void PlayRuns(HeadlessGame game, Bot bot, int runs, int lastStage, List<RunReport> reports, List<string> problems)
    {
        Dictionary<string, int>? baseline = null;
        for (int run = 0; run < runs; run++)
        {
            Host host = game.Host;
            game.StartRun();
            RunReport report = game.Play(bot, lastStage);
            reports.Add(report);
            if (report.End is ERunEnd.Stuck or ERunEnd.Failed)
                problems.Add(report.ToString());
            if (report.End is ERunEnd.Stuck or ERunEnd.Stopped)
                LevelStarter.Instance.Leave();

            game.LeaveResult();
            game.Host.Run(SecondsToSettle);

            // The first run creates what lives as long as the game.
            Dictionary<string, int> census = Census.Take(game.Host);
            if (baseline == null || host != game.Host)
                baseline = census;
            problems.AddRange(Census.Leftovers(baseline, census).Select(leftover => $"{report}: left behind {leftover}"));
        }
    }
}
