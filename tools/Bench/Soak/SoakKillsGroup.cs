using Game.Visuals;
using Play;

namespace Bench.Soak;

/// <summary>Two days of a career in each world, and 1,000 kills at random moments of them.</summary>
internal sealed class SoakKillsGroup : BenchGroup
{
    private const int Kills = 1000;
    private const int Days = 2;
    private const double MinutesADay = 10;

    public override string Name => "soak-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int killsInWorld = (Scaled(Kills) + Backdrop.WorldCount - 1) / Backdrop.WorldCount;
        (int Purchases, string[] Unpaired, string[] Wrong)[] careers = [.. Enumerable.Range(0, Backdrop.WorldCount).AsParallel().Select(dungeon => Play(dungeon, killsInWorld))];
        foreach (string problem in careers.SelectMany(static career => career.Unpaired.Concat(career.Wrong)))
            Console.WriteLine(problem);

        report.AtMost($"of {careers.Sum(static career => career.Purchases)} prices, those that were written without their goods", careers.Sum(static career => career.Unpaired.Length), 0, "");
        report.AtMost($"of {Backdrop.WorldCount * killsInWorld} kills, those after which something was missing or home was not reached", careers.Sum(static career => career.Wrong.Length), 0, "");
    }

    private static (int Purchases, string[] Unpaired, string[] Wrong) Play(int dungeon, int kills)
    {
        CareerKills career = new(dungeon, Days, MinutesADay);
        Random moment = new(dungeon);
        return (career.Purchases, [.. career.Unpaired], [.. Enumerable.Range(0, kills).Select(_ => career.KillAt(moment.Next(career.Moments + 1))).OfType<string>().Select(problem => $"world {dungeon + 1}, {problem}")]);
    }
}
