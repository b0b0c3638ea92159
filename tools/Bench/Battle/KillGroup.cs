using System.Diagnostics;
using System.Globalization;
using Engine;
using Game.Data;
using Play;

namespace Bench.Battle;

/// <summary>
/// Kills a process in which a bot plays, at a random moment, and starts the game again on its saves. Experience comes only
/// from stages, so it shows whether each stage is paid exactly once.
/// </summary>
internal sealed class KillGroup : BenchGroup
{
    private const string Child = "--battle-victim";
    private const int Kills = 300;

    /// <summary>In seconds of battle: about three rooms.</summary>
    private const int LatestKill = 90;

    public override string Name => "battle-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        Aftermath[] found = [.. Enumerable.Range(0, Kills).AsParallel().WithDegreeOfParallelism(Math.Max(Environment.ProcessorCount / 2, 1)).Select(KillAndRestart)];
        IEnumerable<string> ends = found.CountBy(static one => one.IsOpen ? $"open at stage {one.Stage + 1}" : "settled")
            .OrderBy(static kind => kind.Key)
            .Select(static kind => $"{kind.Value} {kind.Key}");
        Console.WriteLine(string.Join(", ", ends));
        report.AtMost($"of {Kills} kills, open runs that were not offered and resumed", found.Count(static one => one is { IsOpen: true, IsResumed: false }), 0, "");
        report.AtMost("saves in which a stage was paid twice or not at all", found.Count(static one => !one.IsPaidOnce), 0, "");
    }

    /// <summary>Plays one run and says so when the battle has lasted the given seconds; the parent kills it then.</summary>
    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Child, string folder, string number])
            return false;

        int seed = int.Parse(number, CultureInfo.InvariantCulture);
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, Folder = folder });
        game.StartRun();
        DataManager.Save.Flush();

        // A third of the kills come at any moment, a third at the end of a stage, a third when a defeat is settled.
        double moment = RealTime.Now + new Random(seed).NextDouble() * LatestKill;
        game.Host.Add(FramePhase.End, Name, _ =>
        {
            if (RealTime.Now < moment || HeadlessGame.Battle is not { } battle)
                return;

            if (seed % 3 == 2 && battle.GetMainActor() is { IsVulnerable: true } hero)
                hero.HealthHandler?.SetHealth(0);
            if (seed % 3 == 0 || (seed % 3 == 1 && battle.IsFinished) || !battle.GetSession().IsPlaying)
                Console.WriteLine();
        });

        game.Play(new Bot(BotProfile.Reckless, (ulong)seed));
        Console.WriteLine();
        while (true)
            game.Host.Frame();
    }

    private static Aftermath KillAndRestart(int seed)
    {
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        try
        {
            ProcessStartInfo start = new("dotnet", [typeof(KillGroup).Assembly.Location, Child, folder, $"{seed}"]) { RedirectStandardOutput = true };
            using (Process victim = Process.Start(start)!)
            {
                _ = victim.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The game of seed {seed} ended by itself.");
                victim.Kill();
                victim.WaitForExit();
            }

            return Inspect(folder);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static Aftermath Inspect(string folder)
    {
        using HeadlessGame game = new(new HostOptions { Folder = folder });
        DatasaveManager saves = DataManager.Save;
        DungeonSessionSave run = saves.DungeonSession;
        if (!run.IsPlaying)
            return new Aftermath(false, 0, false, saves.User.NumberPlayGame == 1 && saves.User.Experience == ExperienceUpTo(saves.Dungeon.BestStage));

        int stage = run.CurrentStage;
        bool isPaidOnce = saves.User.Experience == 0 && ExperienceOf(run.GetLoots()) == ExperienceUpTo(stage);
        game.Resume();
        return new Aftermath(true, stage, HeadlessGame.Battle!.Stage == stage, isPaidOnce);
    }

    private static long ExperienceUpTo(int stage) =>
        ExperienceOf(DataManager.Base.Dungeon.GetDungeon(0).Stages.Take(stage).SelectMany(static row => row.Stage.RewardStage ?? []));

    private static long ExperienceOf(IEnumerable<LootParams> loots) => loots.Select(static loot => loot.Data).OfType<ExpData>().Sum(static data => data.Exp);

    private sealed record Aftermath(bool IsOpen, int Stage, bool IsResumed, bool IsPaidOnce);
}
