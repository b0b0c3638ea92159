/*
 * Hands the report to CoreTimings when "core" is run.
 */
namespace Bench.Core;

internal sealed class CoreGroup : BenchGroup
{
    public override string Name => "core";

    public override void Run(Report report) => CoreTimings.Run(report);
}
