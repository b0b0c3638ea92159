using Bench.Bosses;
using Bench.Start;
using Engine;
using Game.Data;
using Play;

namespace Bench.Worlds;

/// <summary>What the worlds after the first cost: the way into each, what they add to the home screen, and their bosses.</summary>
internal sealed class WorldsGroup : BenchGroup
{
    private const double MostSecondsToLevel = 1;
    private const double MostGrowthPercent = 5;

    /// <summary>The attacks with the most bullets. They come late in their fights, and the measured frames must include them.</summary>
    private static readonly (string Boss, string Attack)[] Heaviest = [("Enemy9003", "Rays"), ("Enemy11002", "Tempest")];

    public override string Name => "worlds";

    public override void Run(Report report)
    {
        BossRoom[] rooms = [.. BossDuel.FindRooms().Where(static room => room.Dungeon > 0)];
        RoadTimes first = RoadIn(dungeon: 0);

        foreach (int dungeon in rooms.Select(static room => room.Dungeon).Distinct())
        {
            RoadTimes road = RoadIn(dungeon, isEnough: road =>
                road.ToLevel <= MostSecondsToLevel && Growth(first.StartToHome, road.StartToHome) <= MostGrowthPercent && Growth(first.MemoryAtHome, road.MemoryAtHome) <= MostGrowthPercent);
            string world = $"world {dungeon + 1}";
            report.AtMost($"{world}: work from the play button to the level", road.ToLevel, MostSecondsToLevel, "s");
            report.AtMost($"{world}: start to home, beyond that in world 1", Growth(first.StartToHome, road.StartToHome), MostGrowthPercent, "%");
            report.AtMost($"{world}: memory at home, beyond that in world 1", Growth(first.MemoryAtHome, road.MemoryAtHome), MostGrowthPercent, "%");
        }

        IReadOnlyList<AttackTally> measured = BossGroup.Measure(report, rooms);
        report.AtMost("of Stormeye's rays and Whirlregent's tempest, not measured", Heaviest.Except(measured.Select(static tally => (tally.Boss, tally.Attack))).Count(), 0, "");
    }

    private static double Growth(double before, double after) => (after / before - 1) * 100;

    private static RoadTimes RoadIn(int dungeon, Predicate<RoadTimes>? isEnough = null) => LoadingTimings.Measure(folder =>
    {
        using HeadlessGame game = new(new HostOptions { Folder = folder, UtcStart = null });
        PreparedSave.Apply(game.Host, dungeon);
        game.GoHome();
    }, isEnough);
}
