namespace Game.Battle;

/// <summary>A square of a map: its column from the left, and its height above the floor (the floor itself is row -1).</summary>
public readonly record struct MapCell(int X, int Y)
{
    public MapCell Left => new(X - 1, Y);

    public MapCell Right => new(X + 1, Y);

    public MapCell Above => new(X, Y + 1);

    public MapCell Below => new(X, Y - 1);

    /// <summary>The text that records get by themselves would print the neighbours, and theirs, without end.</summary>
    public override string ToString() => $"({X}, {Y})";
}
