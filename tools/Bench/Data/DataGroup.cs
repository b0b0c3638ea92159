/*
 * Sends a normal run to DataTimings, and a child process's arguments to DataProcess.
 */
namespace Bench.Data;

internal sealed class DataGroup : BenchGroup
{
    public override string Name => "data";

    public override void Run(Report report) => DataTimings.Run(report);

    public override bool RunChild(string[] arguments) => DataProcess.HasRun(arguments);
}
