namespace Game.Battle;

/// <summary>A square of a map: its column from the left, and its height above the floor (the floor itself is row -1).</summary>
public readonly record struct Cell(int X, int Y)
{
    public Cell Left => new(X - 1, Y);

    public Cell Right => new(X + 1, Y);

    public Cell Above => new(X, Y + 1);

    public Cell Below => new(X, Y - 1);
}
