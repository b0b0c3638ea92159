/*
 * Checks over long play that the wheel stops on the field it paid, that no event reward comes
 * twice and that dates turn as they should, then lets TwinKills do its runs. TurnTheWheel and
 * LiveThreeMonths share nothing: the first starts a host of its own, the second gets one inside
 * Regular, whose Faults and Income it reports.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Bench.Events;

/// <summary>Ten thousand turns of the wheel, 90 days of visits, and kills while claiming and spinning.</summary>
internal sealed class EventsReliabilityGroup : BenchGroup
{
    private const int Turns = 10_000;

    /// <summary>The other turns are skipped, which is how most players see them.</summary>
    private const int WatchedEvery = 10;

    /// <summary>
    /// The keys must match the source names that Regular books, because the report looks each
    /// source up here and a missing one would throw. The amounts are per day of the campaign and
    /// are printed beside the result, not checked.
    /// </summary>
    private static readonly Dictionary<string, (int Gold, int Gems)> Plan = new()
    {
        ["quests"] = (1000, 60),
        ["achievements"] = (0, 70),
        ["milestones"] = (5500, 0),
        ["pass"] = (1350, 7),
        ["login week"] = (1200, 7),
        ["wheel"] = (2400, 26),
        ["free gifts"] = (0, 40),
    };

    public override string Name => "events-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        TurnTheWheel(report);
        LiveThreeMonths(report);
        TwinKills<Collector>.Run(report, longestLife: 600);
    }

    public override bool RunChild(string[] arguments) => TwinKills<Collector>.RunChild(arguments);

    private static void LiveThreeMonths(Report report)
    {
        using Regular player = new();
        player.Live();
        player.Faults.ForEach(Console.WriteLine);
        report.AtMost($"rewards that came twice and dates that turned wrongly in {Regular.Days} days", player.Faults.Count, 0, "");
        foreach (string source in player.Income.Keys.Select(static key => key.Source).Distinct())
            Console.WriteLine($"{source} pays {Daily(source, EResource.Gold):N0} gold and {Daily(source, EResource.Gem):N0} gems a day; planned: {Plan[source].Gold:N0} and {Plan[source].Gems}");

        // Income holds totals, so 48,600 gold from the pass gives 48,600 / 36 = 1350 a day. A
        // resource that the source did not pay counts as 0.
        double Daily(string source, EResource resource) => player.Income.GetValueOrDefault((source, resource)) / Regular.DaysOfCampaign;
    }

    private static void TurnTheWheel(Report report)
    {
        using Host host = Startup.Start();
        UILuckyWheelSpinView wheel = Scenes.Current.Add(PanelManager.CreateCanvas()).Add(new UILuckyWheelSpinView(host.Get<LuckyWheelTable>()));
        Rewards.Grant(LootParams.Of(EResource.WindKey, Turns));
        (int matches, int specials) = (0, 0);
        for (int turn = 1; turn <= Turns; turn++)
        {
            // The service settles the prize first, and the view is then told where to stop.
            // Comparing wheel.Field with this entity is therefore a test of the view.
            LuckyWheelEntity paid = host.Get<LuckyWheelService>().Spin(1)!.Fields[0];
            if (turn % WatchedEvery == 0)
            {
                Task turning = wheel.StartSpin(paid.Id, static () => false);
                host.RunUntil(() => turning.IsCompleted, atMost: 5);
            }
            else
            {
                wheel.Land(paid.Id);
            }

            matches += wheel.Field == paid.Id ? 1 : 0;
            specials += turn % ConstantValue.AccumulativeToGetSpecial_LuckyWheel == 0 && paid.IsSpecial ? 1 : 0;
        }

        report.AtLeast("turns after which the pointer rests on the field that was paid", matches, Turns, "");
        // A single miss fails the check: with a special prize on each 200th turn, 10,000 turns
        // must give 10,000 / 200 = 50.
        report.AtLeast("200th turns that gave the special prize", specials, Turns / ConstantValue.AccumulativeToGetSpecial_LuckyWheel, "");
    }
}
