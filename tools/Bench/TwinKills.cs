using System.Diagnostics;
using Bench.Money;

namespace Bench;

/// <summary>
/// Kills games in the middle of their steps. The same seed plays the same steps, so a twin that is not killed lists every state
/// that lies between two whole steps, and the restarted game must have one of them.
/// </summary>
internal static class TwinKills<T> where T : IKillablePlayer<T>
{
    private const int Kills = 300;
    private const int Lanes = 3;

    private static readonly string Mark = $"--killed-{typeof(T).FullName}";

    /// <param name="report">Gets the figures.</param>
    /// <param name="longestLife">The most milliseconds from a game's first step to its kill.</param>
    public static void Run(Report report, int longestLife)
    {
        using ScratchFolder folder = new();
        int[] steps = [.. ParallelEnumerable.Range(1, Kills).WithDegreeOfParallelism(Lanes).Select(seed => KillAndRestart(folder[$"{seed}"], seed, longestLife))];
        report.AtLeast("kills after which every price is there with its goods, once", steps.Count(static step => step >= 0), Kills, "");
        report.AtLeast("steps that the saves of killed games had kept", steps.Where(static step => step > 0).Sum(), Kills, "");
    }

    /// <inheritdoc cref="BenchGroup.RunChild"/>
    public static bool RunChild(string[] arguments)
    {
        if (arguments is not [var mark, var folder, var seed] || mark != Mark)
            return false;

        using T player = T.Start(ulong.Parse(seed), folder, isPaced: true);
        while (true)
        {
            Console.WriteLine("step");
            player.Step();
        }
    }

    /// <summary>Returns the step whose state the restarted game has, or -1 if it has none of them.</summary>
    private static int KillAndRestart(string folder, int seed, int longestLife)
    {
        int begun;
        using (Process child = MoneyGame.StartChild(Mark, folder, $"{seed}"))
        {
            child.StandardOutput.Peek();
            Thread.Sleep(new Random(seed).Next(50, longestLife));
            child.Kill();
            begun = child.StandardOutput.ReadToEnd().Count(static letter => letter == '\n');
            child.WaitForExit();
        }

        string found = T.HoldingsAfterRestart(folder);
        using T twin = T.Start((ulong)seed, $"{folder}-twin", isPaced: false);
        for (int step = 0; step <= begun; step++, twin.Step())
        {
            if (T.Holdings() == found)
                return step;
        }

        Console.WriteLine($"seed {seed}, killed in step {begun}: {found}");
        return -1;
    }
}
