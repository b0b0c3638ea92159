/*
 * Runs the timings of batches, texts, pictures and skeletons one after another into one report.
 */
namespace Bench.Drawing;

internal sealed class DrawingGroup : BenchGroup
{
    public override string Name => "drawing";

    public override void Run(Report report)
    {
        BatchTimings.Run(report);
        TextTimings.Run(report);
        PictureTimings.Run(report);
        SkeletonTimings.Run(report);
    }
}
