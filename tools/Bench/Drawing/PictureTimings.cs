using Engine;

namespace Bench.Drawing;

/// <summary>What pictures cost at start; the graphics card's own copying comes on top with a window.</summary>
public static class PictureTimings
{
    public static void Run(Report report)
    {
        AtlasPage[] common = [.. Sprites.Pages.Where(page => page.Group == "common")];

        report.AtMost("read the list of all sprites",
            Measure.Milliseconds(() => SpriteIndex.Read(ContentFolder.Path), runs: 40, warmUp: 10), 10, "ms");
        report.AtMost($"unpack the {common.Length} common atlas pages",
            Measure.Milliseconds(() => Parallel.ForEach(common, page => page.ReadPixels().Dispose()), runs: 20, warmUp: 3), 150, "ms");
    }
}
