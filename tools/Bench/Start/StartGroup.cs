namespace Bench.Start;

internal sealed class StartGroup : BenchGroup
{
    public override string Name => "start";

    public override void Run(Report report)
    {
        LoadingFigures.Run(report);
        ChangeFigures.Run(report);
        MinimisedFigures.Run(report);
    }
}
