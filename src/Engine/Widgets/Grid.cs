/*
 * Works out one cell size and a number of columns, then fills the cells row by row with the active
 * children. Measuring and arranging share this calculation, so both break rows alike for the same
 * width. Inactive children take no cell.
 */
using System.Numerics;

namespace Engine;

/// <summary>Places children in rows of equal cells, beginning at the upper left.</summary>
public class Grid : Widget
{
    /// <summary>The number of columns, or 0 for as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>The size of a cell. By default, columns share the width, and each row is as high as its highest child.</summary>
    public Vector2? Cell { get; set => Change(ref field, value); }

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>The alignment of rows that do not fill the width.</summary>
    public Align Align { get; set => Change(ref field, value); } = Align.Start;

    protected override Vector2 MeasureContent(float width)
    {
        (int count, int columns, Vector2 cell) = CellsIn(width);
        if (count == 0)
            return Vector2.Zero;

        // Rounds up: 7 children in 3 columns give (7 + 2) / 3 = 3 rows.
        int rows = (count + columns - 1) / columns;
        // Automatic columns count only when occupied: 2 children where 5 would fit ask for 2
        // cells.
        int used = Columns > 0 ? columns : Math.Min(count, columns);
        return new Vector2(used, rows) * (cell + Spacing) - Spacing;
    }

    protected override void ArrangeChildren(Vector2 size)
    {
        float width = size.X - Padding.Width;
        (int count, int columns, Vector2 cell) = CellsIn(width);

        int index = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            // The last row may be short: with 7 children in 3 columns, index 6 leaves 1 child to
            // align.
            int inRow = Math.Min(columns, count - index / columns * columns);
            float spare = width - inRow * (cell.X + Spacing.X) + Spacing.X;
            float shift = Align switch { Align.Center => spare / 2, Align.End => spare, _ => 0 };
            float left = Padding.Left + shift + index % columns * (cell.X + Spacing.X);
            float top = size.Y - Padding.Top - index / columns * (cell.Y + Spacing.Y);

            Vector2 own = new(child.Width ?? cell.X - child.Margin.Width, child.Height ?? cell.Y - child.Margin.Height);
            // Y grows upwards and the position is the lower left corner: in a cell 100 high, a
            // child 60 high starts 80 below the top.
            Place(child, new Vector2(left + (cell.X - own.X) / 2, top - (cell.Y + own.Y) / 2), own);
            index++;
        }
    }

    private (int Count, int Columns, Vector2 Cell) CellsIn(float width)
    {
        int count = 0;
        Vector2 largest = Vector2.Zero;
        // Three columns in a width of 320 with a spacing of 10 get (320 - 20) / 3 = 100 each.
        float share = Columns > 0 && float.IsFinite(width) ? (width - (Columns - 1) * Spacing.X) / Columns : float.PositiveInfinity;

        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            count++;
            if (Cell == null)
                largest = Vector2.Max(largest, child.WantedSize(share) + new Vector2(child.Margin.Width, child.Margin.Height));
        }

        // The share replaces the widest child's width, while the height stays that of the highest
        // child in the whole grid.
        if (Cell == null && float.IsFinite(share))
            largest.X = share;

        Vector2 cell = Cell ?? largest;
        // The last column needs no spacing after it, so one is added to the width; 0.01 absorbs
        // rounding that would lose a column.
        int fitting = float.IsFinite(width) ? (int)((width + Spacing.X + 0.01f) / Math.Max(cell.X + Spacing.X, 1)) : Math.Max(count, 1);
        return (count, Columns > 0 ? Columns : Math.Max(fitting, 1), cell);
    }
}
