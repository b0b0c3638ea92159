using Play;

namespace Bench.Guilds;

/// <summary>The points of the usual bot at both ends of the guild's part of the campaign, and how often each blow hits the good bot.</summary>
internal sealed class GuildBalanceGroup : BenchGroup
{
    private const int Tries = 12;
    private const double DuelSeconds = 3000;

    public override string Name => "guild-balance";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        for (int guildEvent = 0; guildEvent < GuildRuns.Events; guildEvent++)
        {
            MeasurePoints(report, guildEvent, world: 6, least: 5, most: 7);
            MeasurePoints(report, guildEvent, world: 11, least: 9, most: 12);
        }

        foreach (AttackTally attack in ParallelEnumerable.Range(0, GuildRuns.Events).SelectMany(Duel).OrderBy(static attack => attack.Boss))
            report.AtMost($"{attack.Boss} {attack.Attack}: of {attack.Casts} casts, hit the good bot", 100.0 * attack.Landed / attack.Casts, 49, "%");
    }

    private static void MeasurePoints(Report report, int guildEvent, int world, int least, int most)
    {
        (int Points, double BossSeconds, RunReport Report)[] plays =
            [.. ParallelEnumerable.Range(1, Tries).WithDegreeOfParallelism(3).Select(seed => GuildRuns.Try(guildEvent, world - 1, BotProfile.Usual, (ulong)seed))];
        foreach (RunReport run in plays.Select(static play => play.Report).Where(static run => run.End is not (ERunEnd.Won or ERunEnd.Lost)))
            Console.WriteLine(run);

        double points = plays.Average(static play => play.Points);
        string name = $"event {guildEvent}, world {world}: points ({plays.Min(static play => play.Points)} to {plays.Max(static play => play.Points)}, "
            + $"{plays.Average(static play => play.BossSeconds):0} s at the boss)";
        report.AtLeast(name, points, least, "");
        report.AtMost(name, points, most, "");
    }

    /// <summary>In the fourth look no two blows overlap, so each hit counts for the right one.</summary>
    private static IReadOnlyList<AttackTally> Duel(int guildEvent)
    {
        using BossDuel duel = GuildRuns.Duel(guildEvent, look: 4, BotProfile.Good);
        duel.Play(DuelSeconds);
        return duel.Attacks;
    }
}
