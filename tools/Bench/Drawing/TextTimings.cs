/*
 * Times two opposite uses of TextLayout: one layout whose text differs at each call, and one label
 * that is given an equal text a thousand times a run. Size is read after each Set, so that the
 * work of laying out is counted even if it is put off until then.
 */
using Engine;

namespace Bench.Drawing;

/// <summary>What texts cost: much when they change, nearly nothing while they stay the same.</summary>
internal static class TextTimings
{
    private const string Description =
        "Snorts, runs the hero down, then stands still long enough to be punished. Every third charge ends in a jump, and the ground shakes under all who stand near.";

    public static void Run(Report report)
    {
        TextLayout layout = new(TextStyle.Body) { Wraps = true, MaxWidth = 500 };
        int number = 0;
        // Builds its phrase anew at each call, but the number no longer changes once the first
        // measurement is over, so the label gets equal text each time.
        Func<Phrase> counter = () => $"{number} / {12_500:N0}";
        TextLayout label = new(TextStyle.Number);

        report.AtMost("lay out a description of 150 letters", Measure.Milliseconds(() =>
        {
            // Switches between the whole text and the text without its first letter, so that no
            // call can profit from the one before.
            layout.Set(++number % 2 == 0 ? Description : Description[1..]);
            _ = layout.Size;
        }), 0.05, "ms");
        report.AtMost("update 1,000 labels whose text stays the same", Measure.Milliseconds(() => Ask(label, counter)), 0.2, "ms");
        report.AtMost("garbage of updating such labels", Measure.Garbage(() => Ask(label, counter)), 0, "bytes");
    }

    private static void Ask(TextLayout label, Func<Phrase> text)
    {
        for (int i = 0; i < 1000; i++)
        {
            label.Set(text());
            _ = label.Size;
        }
    }
}
