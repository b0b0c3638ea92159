using System.Diagnostics;
using Engine;
using Game.Data;
using Play;

namespace Bench.Bosses;

/// <summary>The heaviest moment of every boss of the first world, in a real fight against a bot.</summary>
internal sealed class BossGroup : BenchGroup
{
    /// <summary>A moment is half a second, of which the median frame counts, so that a busy machine does not make one.</summary>
    private const int MomentFrames = 25;

    public override string Name => "boss";

    public override void Run(Report report) => Measure(report, BossDuel.FindRooms().Where(static room => room.Dungeon == 0));

    /// <returns>The attacks that came in the measured frames.</returns>
    public static IReadOnlyList<AttackTally> Measure(Report report, IEnumerable<BossRoom> rooms)
    {
        List<AttackTally> attacks = [];
        foreach (BossRoom room in rooms)
        {
            using BossDuel duel = new(room, BotProfile.Good);
            attacks.AddRange(Measure(report, room.Boss, duel));
        }

        return attacks;
    }

    /// <returns>The attacks that came in the measured frames.</returns>
    public static IReadOnlyList<AttackTally> Measure(Report report, string boss, BossDuel duel)
    {
        Batch batch = new();

        // The first pass brings every attack once, which loads and compiles what it needs.
        Fight(duel, batch);
        Dictionary<string, int> earlier = duel.Attacks.ToDictionary(static tally => tally.Boss + tally.Attack, static tally => tally.Casts);
        (double Step, double Drawn)[][] moments = [.. Fight(duel, batch).Chunk(MomentFrames)];

        report.AtMost($"{boss}, heaviest moment: a frame, drawn", Heaviest(moments, static frame => frame.Drawn), 4, "ms");
        report.AtLeast($"{boss}, heaviest moment without a window, against real time", TimeKeeper.Step * 1000 / Heaviest(moments, static frame => frame.Step), 20, "x");
        return [.. duel.Attacks.Where(tally => tally.Casts > earlier.GetValueOrDefault(tally.Boss + tally.Attack))];
    }

    private static double Heaviest<T>(T[][] moments, Func<T, double> time) => moments.Max(moment => moment.Select(time).Order().ElementAt(moment.Length / 2));

    /// <summary>The milliseconds of each frame, without and with drawing. The bot's own time is left out.</summary>
    private static List<(double Step, double Drawn)> Fight(BossDuel duel, Batch batch)
    {
        List<(double, double)> frames = [];
        while (frames.Count < BossDuel.UsualSeconds / TimeKeeper.Step)
        {
            duel.Act();
            long start = Stopwatch.GetTimestamp();
            duel.Host.Frame();
            double step = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            duel.Host.Renderer.Draw(batch);
            frames.Add((step, Stopwatch.GetElapsedTime(start).TotalMilliseconds));
        }

        return frames;
    }
}
