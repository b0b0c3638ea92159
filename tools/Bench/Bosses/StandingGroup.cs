using System.Numerics;
using Game.Data;
using Play;

namespace Bench.Bosses;

/// <summary>Whether a hero who stands still beats a boss: from no place may he win more than half as often as the usual player.</summary>
internal sealed class StandingGroup : BenchGroup
{
    private const int Fights = 6;

    public override string Name => "boss-standing";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int fights = Scaled(Fights);
        foreach (BossRoom room in BossDuel.FindRooms())
        {
            int usual = Enumerable.Range(1, fights).AsParallel().Count(seed => BossFight.IsWon(room, seed));
            (Vector2 place, int wins) = BossFight.PlacesIn(room).AsParallel().Select(place => (place, WinsAt(place))).MaxBy(static one => one.Item2);
            report.AtMost($"{room.Boss}: wins of {fights} when standing at {place:0.0}", wins, usual / 2.0, "");

            // Stops as soon as the rest of the fights cannot exceed the aim.
            int WinsAt(Vector2 place)
            {
                int won = 0;
                for (int seed = 1; seed <= fights && won + fights - seed + 1 > usual / 2.0; seed++)
                    won += BossFight.IsWon(room, seed, place) ? 1 : 0;
                return won;
            }
        }
    }
}
