namespace Bench.Drawing;

internal sealed class DrawingGroup : BenchGroup
{
    public override string Name => "drawing";

    public override void Run(Report report)
    {
        BatchFigures.Run(report);
        TextFigures.Run(report);
        PictureFigures.Run(report);
        FigureFigures.Run(report);
    }
}
