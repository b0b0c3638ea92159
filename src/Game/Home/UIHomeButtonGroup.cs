using System.Numerics;

namespace Game.Home;

/// <summary>
/// Keeps any number of home buttons inside its own rectangle. They wrap into further lanes, and shrink when that is not
/// enough; of all arrangements it takes the one with the largest buttons, in lanes of equal length.
/// </summary>
public sealed class UIHomeButtonGroup : Widget
{
    /// <summary>The room of one button at full size, with its caption and the gap to the next. The button stands at its top.</summary>
    public required Vector2 Cell { get; init; }

    /// <summary>Lanes are columns; otherwise they are rows.</summary>
    public bool IsUpright { get; init; }

    /// <summary>The buttons keep to the right edge.</summary>
    public bool IsAtRight { get; init; }

    protected override void ArrangeChildren(Vector2 size)
    {
        int count = 0;
        for (int i = 0; i < Children.Count; i++)
            count += Children[i] is Widget { IsActive: true } ? 1 : 0;

        (int perLane, float scale) = Fit(count, size);
        Vector2 cell = Cell * scale;
        int index = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } button)
                continue;

            (int lane, int along) = Math.DivRem(index++, perLane);
            // Rows read from left to right at either edge; columns fill from the edge inwards.
            (int column, int row) = IsUpright ? (lane, along) : (IsAtRight ? perLane - 1 - along : along, lane);
            Vector2 own = button.WantedSize();
            float fromEdge = (column + 0.5f) * cell.X;
            Vector2 centre = new(IsAtRight ? size.X - fromEdge : fromEdge, size.Y - row * cell.Y - own.Y * scale / 2);
            button.LocalScale = new Vector2(scale);
            Place(button, centre - own / 2, own);
        }
    }

    private (int PerLane, float Scale) Fit(int count, Vector2 room)
    {
        (int PerLane, float Scale) best = (1, 0);
        for (int perLane = count; perLane > 0; perLane--)
        {
            int lanes = (count + perLane - 1) / perLane;
            Vector2 fit = room / (Cell * (IsUpright ? new Vector2(lanes, perLane) : new Vector2(perLane, lanes)));
            float scale = Math.Min(1, Math.Min(fit.X, fit.Y));
            if (scale > best.Scale)
                best = ((count + lanes - 1) / lanes, scale);
        }

        return best;
    }
}
