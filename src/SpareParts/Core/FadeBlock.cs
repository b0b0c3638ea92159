/*
 * Draws a transition as a centred disc sized by Cover, and as a full rectangle once Cover reaches
 * 1.
 */
using System.Numerics;

namespace Game.Core;

/// <summary>A disc that grows from the centre.</summary>
public sealed class FadeBlock : TransitionUI
{
    private static readonly Curve Curve = new((0, 0), (1, 1));

    protected override void Draw(Batch batch)
    {
        Bounds area = Area;
        // Scaling by the diagonal lets the disc reach the corners, which the width or height alone
        // would not.
        Vector2 size = new(area.Size.Length() * Curve.At(Cover));

        if (Cover < 1)
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(area.Centre, size), Colour);
        else
            batch.Rectangle(Matrix3x2.Identity, area, Colour);
    }
}
