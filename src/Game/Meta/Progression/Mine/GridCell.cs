using System.Text.Json.Serialization;
using Game.Core;

namespace Game.Meta;

/// <summary>A position in the shaft: the column from the left and the row from the bottom.</summary>
public readonly record struct GridCell(int X, int Y)
{
    /// <summary>All positions, row by row from the bottom.</summary>
    public static IReadOnlyList<GridCell> All { get; } =
        [.. from y in Enumerable.Range(0, ConstantValue.QuagmireHeight) from x in Enumerable.Range(0, ConstantValue.QuagmireWidth) select new GridCell(x, y)];

    [JsonIgnore]
    public bool IsInside => X is >= 0 and < ConstantValue.QuagmireWidth && Y is >= 0 and < ConstantValue.QuagmireHeight;

    public GridCell Moved(int right, int up) => new(X + right, Y + up);

    /// <summary>Whether one of the four neighbours is a gap. A position outside the grid is none.</summary>
    public bool IsBesideGap(Func<GridCell, bool> hasCell)
    {
        foreach (GridCell neighbour in (ReadOnlySpan<GridCell>)[Moved(-1, 0), Moved(1, 0), Moved(0, 1), Moved(0, -1)])
        {
            if (neighbour.IsInside && !hasCell(neighbour))
                return true;
        }

        return false;
    }
}
