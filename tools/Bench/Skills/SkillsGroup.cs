using System.Collections.Concurrent;
using Viewer;

namespace Bench;

/// <summary>Disturbs every enemy, boss and step sample in every way in the middle of every step, and counts what is left behind.</summary>
internal sealed class SkillsGroup : BenchGroup
{
    public override string Name => "skills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        ConcurrentQueue<string> findings = [];
        int disturbed = 0;
        IReadOnlyList<string> casters = SkillTrial.FindCasters();
        Parallel.ForEach(casters, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, address =>
        {
            using SkillTrial trial = new();
            trial.Run(address, static _ => Enum.GetValues<Disturbance>());
            Interlocked.Add(ref disturbed, trial.Disturbed);
            foreach (string finding in trial.Findings)
                findings.Enqueue(finding);
        });

        foreach (string finding in findings.Order())
            Console.WriteLine(finding);
        report.AtMost($"leftovers after {disturbed} disturbed steps of {casters.Count} casters", findings.Count, 0, "");
    }
}
