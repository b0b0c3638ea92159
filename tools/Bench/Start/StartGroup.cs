namespace Bench.Start;

internal sealed class StartGroup : BenchGroup
{
    public override string Name => "start";

    public override void Run(Report report)
    {
        LoadingTimings.Run(report);
        ChangeTimings.Run(report);
        MinimisedTimings.Run(report);
    }
}
