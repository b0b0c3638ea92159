using Play;

namespace Bench.Tower;

/// <summary>Every floor with three wishlists, ended in every way, and each time a campaign room after it.</summary>
internal sealed class TowerSoakGroup : BenchGroup
{
    public override string Name => "tower-soak";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        (int Floor, int Wishlist)[] games = [.. from floor in Enumerable.Range(0, TowerBalance.CountFloors()) from list in TowerSoak.Wishlists.Index() select (floor, list.Index)];
        string[] problems = [.. games.AsParallel().WithDegreeOfParallelism(3).SelectMany(static game => Play(game.Floor, game.Wishlist))];
        Array.ForEach(problems, Console.WriteLine);
        report.AtMost($"problems in {games.Length} games that end a floor in every way", problems.Length, 0, "");
    }

    private static List<string> Play(int floor, int wishlist)
    {
        try
        {
            using TowerSoak soak = new(floor, TowerSoak.Wishlists[wishlist], seed: 10 * floor + wishlist);
            return [.. soak.Ends.SelectMany(soak.Play)];
        }
        catch (Exception error)
        {
            return [$"floor {floor + 1}, wishlist {wishlist + 1}: {error}"];
        }
    }
}
