/*
 * Draws a transition as one rectangle whose height and opacity both follow Cover, with IsReleasing
 * choosing the edge it hangs on.
 */
using System.Numerics;

namespace Game.Core;

/// <summary>A curtain that falls from the top and leaves at the bottom.</summary>
public sealed class Block : TransitionUI
{
    private static readonly Curve FadeCurve = Curve.Straight((0, 0), (0.2f, 1));
    private static readonly Curve MoveCurve = new((0, 0), (1, 1));

    protected override void Draw(Batch batch)
    {
        Bounds area = Area;
        float height = area.Size.Y * MoveCurve.At(Cover);
        // Covering pins the curtain to Max.Y and grows it downwards; releasing pins it to Min.Y,
        // so its upper edge sinks.
        Bounds curtain = IsReleasing
            ? area with { Max = new Vector2(area.Max.X, area.Min.Y + height) }
            : area with { Min = new Vector2(area.Min.X, area.Max.Y - height) };

        batch.Rectangle(Matrix3x2.Identity, curtain, Colour.WithAlpha(FadeCurve.At(Cover)));
    }
}
