using System.Numerics;

namespace Game.Core;

/// <summary>A cell of a grid.</summary>
public class Node
{
    public int _id { get; internal set; }

    public (int X, int Y) PositionNode { get; internal set; }

    /// <summary>The corner of the cell that is nearest to the grid's origin.</summary>
    public Vector2 PositionWorldSpace { get; internal set; }
}

/// <summary>A cell with a value.</summary>
public class Node<TValue> : Node
{
    public TValue? Value { get; set; }
}
