/*
 * Plays many raids with a bot and holds the shares of wins and deaths and the length of a win
 * against the planned balance. Run first lists the dungeons from the game's data, then plays the
 * trials three at a time, and only then groups the results by world and by level of the base. Try
 * turns the outcome of one trial into a Raid, in which only three stars count as won.
 */
using Engine;
using Game.App;
using Game.Data;
using Play;

namespace Bench.Hall;

/// <summary>From world 3 to the last, the usual player takes three stars in about two minutes in two raids of three, and falls in one of ten.</summary>
internal sealed class RaidBalanceGroup : BenchGroup
{
    /// <summary>
    /// Dungeons count from 0 and worlds from 1, so 2 is world 3.
    /// </summary>
    private const int FirstDungeon = 2;
    private const int Tries = 30;

    /// <summary>Some players build every day and others never, so the buildings have each level in as many raids.</summary>
    private const int Levels = 10;

    public override string Name => "hall-raids";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int[] dungeons;
        // A short-lived host loads the tables. The list is filled before the host is disposed, and
        // the trials start after that.
        using (Startup.Start())
            dungeons = [.. DataManager.Base.Dungeon.Worlds.Select(static world => world.Dungeon).Where(static dungeon => dungeon >= FirstDungeon)];

        // The level follows from the seed: seed 1 gives level 2, seed 9 level 10 and seed 10 level
        // 1. Thirty seeds so play each of the ten levels three times in a dungeon. The results may
        // arrive in any order, as they are grouped afterwards.
        Raid[] raids = [.. dungeons.SelectMany(static dungeon => Enumerable.Range(1, Tries), static (dungeon, seed) => (Dungeon: dungeon, Seed: seed))
            .AsParallel().WithDegreeOfParallelism(3).Select(static trial => Try(trial.Dungeon, 1 + trial.Seed % Levels, (ulong)trial.Seed))];

        foreach (IGrouping<int, Raid> world in raids.GroupBy(static raid => raid.Dungeon).OrderBy(static world => world.Key))
        {
            float[] wins = [.. world.Where(static raid => raid.IsWon).Select(static raid => raid.Seconds).Order()];
            // The median of the sorted wins; of 20 it takes the eleventh. Without a win it is 0,
            // which lies 120 s from the aim and fails the limit of 30.
            float seconds = wins.ElementAtOrDefault(wins.Length / 2);
            // With 30 tries a world, 20 wins make 66.7 % and pass, while 19 make 63.3 % and fail.
            report.AtLeast($"world {world.Key + 1}: raids with three stars", Share(world, static raid => raid.IsWon), 66, "%");
            report.AtMost($"world {world.Key + 1}: a win takes {seconds:0} s; from 120 s", Math.Abs(seconds - 120), 30, "s");
        }

        // Over all worlds together, the three lowest and the three highest levels are judged by
        // themselves, so that a good average cannot hide a base that is too hard to beat.
        foreach ((string name, int from, int to) in new[] { ("low", 1, 3), ("high", 8, Levels) })
            report.AtLeast($"raids with three stars from a {name} base", Share(raids.Where(raid => raid.Level >= from && raid.Level <= to), static raid => raid.IsWon), 50, "%");
        report.AtLeast("raids in which the hero falls", Share(raids, static raid => raid.HasDied), 5, "%");
        report.AtMost("raids in which the hero falls", Share(raids, static raid => raid.HasDied), 15, "%");
    }

    /// <summary>
    /// The raids must not be empty, because Average throws without elements.
    /// </summary>
    private static double Share(IEnumerable<Raid> raids, Func<Raid, bool> isCounted) => 100 * raids.Average(raid => isCounted(raid) ? 1.0 : 0);

    private static Raid Try(int dungeon, int level, ulong seed)
    {
        (int stars, float seconds, bool hasDied) = RaidTrials.Try(dungeon, level, BotProfile.Usual, seed);
        return new Raid(dungeon, level, stars == 3, seconds, hasDied);
    }

    private readonly record struct Raid(int Dungeon, int Level, bool IsWon, float Seconds, bool HasDied);
}
