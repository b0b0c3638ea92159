using Engine;
using Play;

namespace Bench.Battle;

/// <summary>Bots play 100 runs with trials, ten one after another in each game.</summary>
internal sealed class TrialGroup : BenchGroup
{
    private const int Games = 10;
    private const int RunsInGame = 10;

    public override string Name => "trials";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        TrialRuns[] games = [.. Enumerable.Range(1, Games).AsParallel().Select(static seed => PlayGame((ulong)seed))];
        string[] problems = [.. games.SelectMany(static game => game.Problems)];
        Array.ForEach(problems, Console.WriteLine);

        Console.WriteLine($"{Games * RunsInGame} runs, {games.Sum(static game => game.Taken)} trials taken, {games.Sum(static game => game.Resumed)} runs resumed");
        report.AtMost("trial runs with lost controls, changed gear or a wrong fighter", problems.Length, 0, "");
    }

    private static TrialRuns PlayGame(ulong seed)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("trials");
        try
        {
            using HeadlessGame game = new(new HostOptions { Folder = folder.FullName, Seed = seed });
            TrialRuns runs = new(game, seed);
            for (int i = 0; i < RunsInGame; i++)
                runs.Play();
            return runs;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
