using System.Numerics;
using Game.Core;

namespace Game.Modes;

public enum ETowerNode
{
    Free = 0,
    Built = 1,
    Building = 2,
}

public sealed class TowerMapNode : Node<ETowerNode>;

/// <summary>Records which cells of a map buildings cover. No scene uses it: the base's buildings stand at fixed points.</summary>
public sealed class TowerMapGrid(int width, int height, float cellSize, Vector2 origin)
    : GridBase<TowerMapNode>(width, height, cellSize, origin, static () => new TowerMapNode())
{
    /// <summary>The cells of a footprint, row by row.</summary>
    public static IEnumerable<(int X, int Y)> GetListNode((int X, int Y) corner, (int X, int Y) size) =>
        from y in Enumerable.Range(corner.Y, size.Y) from x in Enumerable.Range(corner.X, size.X) select (x, y);

    /// <summary>Whether a footprint whose lowest corner is the cell under a point lies on free cells only.</summary>
    public bool CanBuildHere(Vector2 position, (int X, int Y) size) =>
        GetNode(position) is { } corner && GetListNode(corner.PositionNode, size).All(cell => GetNode(cell)?.Value == ETowerNode.Free);

    /// <summary>Marks the cells of a footprint, as far as they lie in the grid.</summary>
    public void SetType(Vector2 position, (int X, int Y) size, ETowerNode value)
    {
        if (GetNode(position) is not { } corner)
            return;

        foreach ((int X, int Y) cell in GetListNode(corner.PositionNode, size))
            GetNode(cell)?.Value = value;
    }
}
