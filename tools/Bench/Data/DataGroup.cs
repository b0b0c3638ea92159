namespace Bench.Data;

internal sealed class DataGroup : BenchGroup
{
    public override string Name => "data";

    public override void Run(Report report) => DataFigures.Run(report);

    public override bool RunChild(string[] arguments) => DataProcess.HasRun(arguments);
}
