using System.Numerics;

namespace Game.Core;

/// <summary>A grid of square cells, stored by row. Converts between cells and world positions.</summary>
public class GridBase<TNode> where TNode : Node
{
    private readonly TNode[] gridArray;

    public GridBase(int width, int height, float cellSize, Vector2 originPosition, Func<TNode> createNode)
    {
        Width = width;
        Height = height;
        CellSize = cellSize;
        OriginPosition = originPosition;
        gridArray = new TNode[width * height];

        for (int i = 0; i < gridArray.Length; i++)
        {
            (int y, int x) = Math.DivRem(i, width);
            TNode node = gridArray[i] = createNode();
            node._id = i;
            node.PositionNode = (x, y);
            node.PositionWorldSpace = GetWorldPosition(x, y);
        }
    }

    public int Width { get; }

    public int Height { get; }

    public float CellSize { get; }

    public Vector2 OriginPosition { get; }

    public IReadOnlyList<TNode> Nodes => gridArray;

    /// <summary>The corner of a cell, not its centre.</summary>
    public Vector2 GetWorldPosition(int x, int y) => OriginPosition + new Vector2(x, y) * CellSize;

    /// <inheritdoc cref="GetWorldPosition(int, int)"/>
    public Vector2 GetWorldPosition((int X, int Y) node) => GetWorldPosition(node.X, node.Y);

    /// <summary>Returns null outside the grid.</summary>
    public TNode? GetNode(int x, int y) =>
        x >= 0 && y >= 0 && x < Width && y < Height ? gridArray[y * Width + x] : null;

    /// <inheritdoc cref="GetNode(int, int)"/>
    public TNode? GetNode((int X, int Y) pos) => GetNode(pos.X, pos.Y);

    /// <summary>The cell at a world position. Returns null outside the grid.</summary>
    public TNode? GetNode(Vector2 worldPosition)
    {
        Vector2 cell = (worldPosition - OriginPosition) / CellSize;
        return GetNode((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y));
    }
}
