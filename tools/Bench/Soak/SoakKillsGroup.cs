/*
 * Prepares one career for each world, in parallel, and kills it again and again through
 * CareerKills. Play first makes random kills, then up to ten at each kind of place that the career
 * recorded, and returns what was unpaired or wrong. Run prints these problems and adds up the
 * figures over the worlds.
 */
using Game.Visuals;
using Play;

namespace Bench.Soak;

/// <summary>
/// Two days of a career in each world, and 1,000 kills at random moments of them, after some of which the device's clock is
/// changed. More kills follow at the places where a new start could take something away or draw it anew.
/// </summary>
internal sealed class SoakKillsGroup : BenchGroup
{
    private const int Kills = 1000;
    private const int Days = 2;
    private const double MinutesADay = 10;
    private const int KillsInPlace = 10;
    private const int LargestClockJump = 400;

    public override string Name => "soak-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        // Rounds up, so that the worlds together make at least the wanted kills. With 6 worlds,
        // 1,000 kills become 1,005 / 6 = 167 in each, or 1,002 in all.
        int killsInWorld = (Scaled(Kills) + Backdrop.WorldCount - 1) / Backdrop.WorldCount;
        (int Purchases, string[] Unpaired, string[] Wrong, Dictionary<string, int> Places)[] careers =
            [.. Enumerable.Range(0, Backdrop.WorldCount).AsParallel().Select(dungeon => Play(dungeon, killsInWorld))];
        foreach (string problem in careers.SelectMany(static career => career.Unpaired.Concat(career.Wrong)))
            Console.WriteLine(problem);

        report.AtMost($"of {careers.Sum(static career => career.Purchases)} prices, those that were written without their goods", careers.Sum(static career => career.Unpaired.Length), 0, "");
        report.AtMost($"of {Backdrop.WorldCount * killsInWorld} kills, those after which something was missing or home was not reached", careers.Sum(static career => career.Wrong.Length), 0, "");
        foreach (string place in careers.SelectMany(static career => career.Places.Keys).Distinct().Order())
            report.AtLeast($"further kills {place}", careers.Sum(career => career.Places.GetValueOrDefault(place)), 1, "");
    }

    private static (int Purchases, string[] Unpaired, string[] Wrong, Dictionary<string, int> Places) Play(int dungeon, int kills)
    {
        CareerKills career = new(dungeon, Days, MinutesADay);
        // Seeded by the world, so the same draws return in each run. The places are shuffled
        // before the random kills are drawn, and swapping the two would change both.
        Random dice = new(dungeon);
        Dictionary<string, int[]> places = career.Places.ToDictionary(static place => place.Key, place => place.Value.OrderBy(_ => dice.Next()).Take(KillsInPlace).ToArray());
        // The collection expression runs all kills here, once. Every fourth one also draws a clock
        // change from -400 to 400, which can be 0; the others and those at the places pass none or
        // leave it out.
        IEnumerable<string?> problems =
        [
            .. Enumerable.Range(0, kills).Select(kill => career.KillAt(dice.Next(career.Moments + 1), kill % 4 == 0 ? dice.Next(-LargestClockJump, LargestClockJump + 1) : 0)),
            .. places.Values.SelectMany(static moments => moments).Select(moment => career.KillAt(moment)),
        ];
        // A place with fewer than ten moments counts only those it has, so Run's aim of 1 asks
        // that each listed place was struck.
        return (
            career.Purchases,
            [.. career.Unpaired],
            [.. problems.OfType<string>().Select(problem => $"world {dungeon + 1}, {problem}")],
            places.ToDictionary(static place => place.Key, static place => place.Value.Length));
    }
}
