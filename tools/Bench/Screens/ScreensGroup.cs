/*
 * Runs the panel timings as the benchmark group named "screens".
 */
namespace Bench.Screens;

internal sealed class ScreensGroup : BenchGroup
{
    public override string Name => "screens";

    public override void Run(Report report) => PanelTimings.Run(report);
}
