/*
 * Runs the tutorial's timings and then the dungeons' into one report, each with games of its own.
 */
namespace Bench.Modes;

/// <summary>The modes beside the campaign.</summary>
internal sealed class ModesGroup : BenchGroup
{
    public override string Name => "modes";

    public override void Run(Report report)
    {
        TutorialTimings.Run(report);
        DungeonTimings.Run(report);
    }
}
