/*
 * Runs all cases of WrongSaveValues, prints each failure to the error stream and reports their
 * number, of which the limit allows none.
 */
using Play;

namespace Bench.Data;

internal sealed class WrongSavesGroup : BenchGroup
{
    public override string Name => "wrong-saves";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        WrongSaveValues check = new();
        List<string> failures = check.Run(check.Cases);
        failures.ForEach(Console.Error.WriteLine);
        report.AtMost($"of {check.Cases.Count} starts with one wrong value, no battle reached", failures.Count, 0, "");
    }
}
