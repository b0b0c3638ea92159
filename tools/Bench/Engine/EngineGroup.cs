namespace Bench.Engine;

internal sealed class EngineGroup : BenchGroup
{
    public override string Name => "engine";

    public override void Run(Report report)
    {
        KernelFigures.Run(report);
        PhysicsFigures.Run(report);
        TweenFigures.Run(report);
        StartFigures.Run(report);
    }
}
