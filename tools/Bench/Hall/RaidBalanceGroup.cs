using Engine;
using Game.App;
using Game.Data;
using Play;

namespace Bench.Hall;

/// <summary>From world 3 to the last, the usual player takes three stars in about two minutes in two raids of three, and falls in one of ten.</summary>
internal sealed class RaidBalanceGroup : BenchGroup
{
    private const int FirstDungeon = 2;
    private const int Tries = 30;

    /// <summary>The level of a daily visitor's buildings on reaching each world from the third on; hall-reliability prints the days.</summary>
    private static readonly int[] Levels = [1, 2, 4, 5, 5, 6, 7, 7, 8];

    public override string Name => "hall-raids";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int[] dungeons;
        using (Startup.Start())
            dungeons = [.. DataManager.Base.Dungeon.Worlds.Select(static world => world.Dungeon).Where(static dungeon => dungeon >= FirstDungeon)];

        int falls = 0;
        foreach (int dungeon in dungeons)
        {
            (int world, int level) = (dungeon + 1, Levels[Math.Min(dungeon - FirstDungeon, Levels.Length - 1)]);
            (int Stars, float Seconds, bool HasDied)[] raids =
                [.. ParallelEnumerable.Range(1, Tries).WithDegreeOfParallelism(3).Select(seed => RaidTrials.Try(world - 1, level, BotProfile.Usual, (ulong)seed))];

            falls += raids.Count(static raid => raid.HasDied);
            float[] wins = [.. raids.Where(static raid => raid.Stars == 3).Select(static raid => raid.Seconds).Order()];
            (double won, double seconds) = (100.0 * wins.Length / Tries, wins.ElementAtOrDefault(wins.Length / 2));
            report.AtLeast($"world {world}, level {level}: raids with three stars ({raids.Count(static raid => raid.HasDied)} deaths)", won, 66, "%");
            report.AtMost($"world {world}, level {level}: a win takes {seconds:0} s; from 120 s", Math.Abs(seconds - 120), 30, "s");
        }

        report.AtLeast("raids in which the hero falls", 100.0 * falls / (dungeons.Length * Tries), 5, "%");
        report.AtMost("raids in which the hero falls", 100.0 * falls / (dungeons.Length * Tries), 15, "%");
    }
}
