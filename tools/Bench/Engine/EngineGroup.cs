/*
 * Runs the timings of kernel, physics, tweens and program start one after another into one report.
 */
namespace Bench.Engine;

internal sealed class EngineGroup : BenchGroup
{
    public override string Name => "engine";

    public override void Run(Report report)
    {
        KernelTimings.Run(report);
        PhysicsTimings.Run(report);
        TweenTimings.Run(report);
        StartTimings.Run(report);
    }
}
