using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Darkens the inside of thick ground, without a step between its cells.</summary>
internal sealed class DepthGraphic(ShadedCell[] cells) : ViewGraphic
{
    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea.MovedBy(-Position);
        foreach (ref readonly ShadedCell cell in cells.AsSpan())
        {
            if (view.Overlaps(cell.Area))
                batch.Gradient(Object.DrawMatrix, cell.Area, cell.TopLeft, cell.TopRight, cell.BottomRight, cell.BottomLeft);
        }
    }
}

/// <summary>A cell and the shade at each of its corners.</summary>
internal readonly record struct ShadedCell(Bounds Area, Color TopLeft, Color TopRight, Color BottomRight, Color BottomLeft)
{
    public bool IsClear => TopLeft.A + TopRight.A + BottomRight.A + BottomLeft.A == 0;
}
