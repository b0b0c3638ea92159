using Engine;
using Play;

namespace Bench.Modes;

/// <summary>Strangers play the tutorial battle, and the home lessons are killed at every change of the save files.</summary>
internal sealed class TutorialReliabilityGroup : BenchGroup
{
    private const int Strangers = 200;
    private const int Threads = 3;

    /// <summary>A prompt that was done comes back after two seconds. The last enemy may fall just before, and the portal opens 1.5 s later.</summary>
    private const double LongestRest = 4;

    public override string Name => "tutorial-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        PlayTutorial(report, "strangers", static seed => new Stranger((EDevice)(seed % 3), (ulong)seed) { FrameSeconds = seed % 4 == 0 ? 0.1 : 1 / 60.0 });

        // As scripts play, on machines that manage from 10 to 100 frames a second. No whim helps them out of a corner.
        PlayTutorial(report, "obedient players", static seed => new Stranger(EDevice.Keys, 0) { Whims = 0, FrameSeconds = 0.01 * (1 + seed % 10) });
        KillLessons(report, "after a first run", new LessonKills(leavesFirstRun: false));
        KillLessons(report, "after a run left in room 1", new LessonKills(leavesFirstRun: true));
    }

    private static void PlayTutorial(Report report, string who, Func<int, Stranger> create)
    {
        StrangerReport[] plays = [.. Enumerable.Range(0, Strangers).AsParallel().AsOrdered().WithDegreeOfParallelism(Threads).Select(seed =>
        {
            using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions { Seed = (ulong)seed });
            return create(seed).Play(game);
        })];

        foreach ((int seed, StrangerReport play) in plays.Index().Where(static one => one.Item.Problem != null))
            Console.WriteLine($"seed {seed}: {play.Problem}");
        Console.WriteLine($"{who} take {plays.Min(static play => play.Seconds):0} to {plays.Max(static play => play.Seconds):0} s, {plays.Average(static play => play.Seconds):0} s on average");
        report.AtLeast($"{who} who reach stage 1", plays.Count(static play => play.Problem == null), Strangers, "");
        report.AtMost("longest play without a prompt or an open portal", plays.Max(static play => play.SecondsUnguided), LongestRest, "s");
    }

    private static void KillLessons(Report report, string when, LessonKills kills)
    {
        string[] wrong = [.. Enumerable.Range(0, kills.Moments).AsParallel().WithDegreeOfParallelism(Threads).Select(kills.KillAt).Where(end => end != kills.Uninterrupted)];
        Console.WriteLine($"without a kill: {kills.Uninterrupted}");
        foreach ((string end, int count) in wrong.CountBy(static end => end))
            Console.WriteLine($"after {count} kills: {end}");
        report.AtMost($"of {kills.Moments} kills {when}, other endings", wrong.Length, 0, "");
    }
}
