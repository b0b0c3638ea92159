/*
 * Measures the shop on one headless game, which the parts of Run share and change in turn. The red
 * dots come first, before this code opens the shop, and the strips last, because they leave the
 * shop panel open. BuyTen supplies both the timed purchases and the loot for the strips. Single
 * events are judged by their median, and frames that must include drawing go through Draw, which
 * reuses one batch.
 */
using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;
using Viewer;

namespace Bench.Shop;

/// <summary>The shop, ten chests with their reveal, and the red dots of the home screen, for a player who has reached every offer.</summary>
internal sealed class ShopGroup : BenchGroup
{
    private const int Runs = 21;

    /// <summary>All five strips of ten chests spin at full speed from here on, for so many frames.</summary>
    private const double SecondsToSpin = 1.9;
    private const int SpinFrames = 30;

    private readonly Batch batch = new();

    public override string Name => "shop";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions(), AllOffers.Open);
        Host host = game.Host;
        game.GoHome();
        host.Run(3);
        game.GoHome();
        Draw(host);

        MeasureRedDots(report);
        ScreenTiming.Opening<UIShopPanel>(report, host, "the shop");
        report.AtMost("ten chests are drawn, credited and captured", Median(() => OpenTen(host)), 5, "ms");
        MeasureStrips(report, host);
    }

    /// <summary>
    /// Sorts 21 results and takes index 21 / 2 = 10, which has ten values on either side, so a few
    /// slow runs do not move the figure. Runs should stay odd for that.
    /// </summary>
    private static double Median(Func<double> measure) => Enumerable.Range(0, Runs).Select(_ => measure()).Order().ElementAt(Runs / 2);

    private static void MeasureRedDots(Report report)
    {
        Action validate = NotifyManager.Instance.ValidateAllNotifies;
        Measure.Settle(validate);
        report.AtMost($"all {NotifyManager.Instance.Count} red dots of the home screen", Measure.Milliseconds(validate), 0.05, "ms");
        report.AtMost("garbage of the red dots", Measure.Garbage(validate), 0, "B");
    }

    /// <summary>
    /// Covers the purchase and one advanced frame, but no drawing and no reveal.
    /// </summary>
    private static double OpenTen(Host host)
    {
        long start = Stopwatch.GetTimestamp();
        BuyTen(host);
        host.Frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static ChestOpening BuyTen(Host host)
    {
        ChestService chests = host.Get<ChestService>();
        ChestEntity ten = chests.Find(EChest.Golden10)!;
        // Pays out the price first, so that repeated purchases do not run out of currency. The
        // result is taken as not null, which relies on this.
        Rewards.Refund(ten.CurrencyCost);
        return chests.OpenWithGems(ten)!;
    }

    /// <summary>Whole frames, with the shop and the home screen behind the reveal.</summary>
    private void MeasureStrips(Report report, Host host)
    {
        PanelManager.Open<UIShopPanel>();
        // Bought once and shown again for each run below, so the strip figures contain no
        // purchase.
        ChestOpening opening = BuyTen(host);
        Action frame = () => Draw(host);
        // An unreported pass through the whole reveal, so that its first-time costs stay out of
        // the medians.
        WhileSpinning(() => Measure.Milliseconds(frame, SpinFrames));
        Measure.Settle(frame);
        report.AtMost("a frame of five spinning strips", Median(() => WhileSpinning(() => Measure.Milliseconds(frame, SpinFrames, warmUp: 1))), 1, "ms");
        report.AtMost("garbage of a frame of five spinning strips", Median(() => WhileSpinning(() => Measure.Garbage(frame, SpinFrames, warmUp: 1))), 0, "B");

        double WhileSpinning(Func<double> measure)
        {
            UIChestRewardGoldenPanel reveal = PanelManager.Create<UIChestRewardGoldenPanel>();
            reveal.SetReward(opening.Chest, opening.Rewards, opening.RewardsRaw);
            host.Run(SecondsToSpin);
            // Must run right after the wait, while the strips still spin. A longer measurement
            // could reach the frames in which they slow down.
            double figure = measure();
            reveal.Deactivate();
            return figure;
        }
    }

    private void Draw(Host host)
    {
        host.Frame();
        host.Renderer.Draw(batch);
    }
}
