using Bench.Battle;
using Play;

namespace Bench.Worlds;

/// <summary>Bots play 100 seeded runs in each world after the first.</summary>
internal sealed class WorldsSoakGroup : BenchGroup
{
    private const int Games = 20;
    private const int RepeatedGames = 2;

    public override string Name => "worlds-soak";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        foreach (int dungeon in BossDuel.FindRooms().Select(static room => room.Dungeon).Where(static dungeon => dungeon > 0).Distinct())
            SoakGroup.Measure(report, dungeon, Games, RepeatedGames);
    }
}
