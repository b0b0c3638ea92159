using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// Chooses the pictures of a map's terrain. A solid cell is its material's filling with an outline on every open side and
/// a bright cap on top, so that any shape can be drawn.
/// </summary>
internal sealed class TerrainPainter(MapLayout layout, Color light)
{
    /// <summary>Rows that are painted beyond the camera's boundary, for shakes and for windows as narrow and high as 640 x 1080.</summary>
    private const int Margin = 12;

    private const float DepthPerCell = 0.24f;

    /// <summary>The colour that the inside of thick walls fades to, which keeps the eye on the surface.</summary>
    private static readonly Color Depth = Color.Hex("1B2A42");

    private readonly Dictionary<MapCell, float> depths = [];

    private MapCell[] Stone => field ??= [.. FindStone()];

    /// <summary>The insides of walls and ground.</summary>
    public IEnumerable<Stamp> Fillings() => Stone.Select(Filling);

    /// <summary>The darkness inside thick ground, which blends from corner to corner.</summary>
    public IEnumerable<ShadedCell> Depths() =>
        from cell in Stone
        where layout[cell] == ETile.Ground
        let foot = layout.FootOf(cell)
        let shade = new ShadedCell(
            new Bounds(foot - new Vector2(0.5f, 0), foot + new Vector2(0.5f, 1)),
            DepthAt(cell.X, cell.Y + 1), DepthAt(cell.X + 1, cell.Y + 1), DepthAt(cell.X + 1, cell.Y), DepthAt(cell.X, cell.Y))
        where !shade.IsClear
        select shade;

    /// <summary>What lies on the edges of walls and ground.</summary>
    public IEnumerable<Stamp> Edges() => [.. Stone.SelectMany(Outlines), .. Stone.SelectMany(Cap), .. Stumps()];

    public IEnumerable<Stamp> Platforms() =>
        from cell in layout.Cells
        where layout[cell] is ETile.Ledge or ETile.Bridge
        let name = layout[cell] == ETile.Ledge ? "tiles/plat" : "tiles/bridge"
        let isLeftEnd = !Joins(cell, cell.Left)
        let isRightEnd = !isLeftEnd && !Joins(cell, cell.Right)
        select Tile(isLeftEnd || isRightEnd ? $"{name}.left" : name, cell, isRightEnd);

    /// <summary>The ropes on which a bridge hangs where its end has no wall or ledge to rest on.</summary>
    public IEnumerable<Stamp> Ropes() =>
        from run in layout.Runs(tile => tile == ETile.Bridge)
        from end in new[] { (Cell: run.First, IsRight: false), (Cell: run.First with { X = run.First.X + run.Length - 1 }, IsRight: true) }
        where !layout[end.IsRight ? end.Cell.Right : end.Cell.Left].Carries
        from y in Enumerable.Range(end.Cell.Y + 1, (int)layout.Boundary.Top + 1 - end.Cell.Y)
        select Tile("ground/rope", end.Cell with { Y = y }, end.IsRight);

    public IEnumerable<Stamp> Water() =>
        from cell in layout.Cells
        where layout[cell] == ETile.Water
        select Tile(layout[cell.Above] == ETile.Water ? "tiles/water" : "tiles/water.top", cell) with { Tint = light.WithAlpha(0.5f) };

    private IEnumerable<MapCell> FindStone()
    {
        Bounds area = layout.Boundary.GrownBy(Margin);
        return from y in Enumerable.Range((int)area.Bottom, (int)area.Size.Y)
               from x in Enumerable.Range(-2, layout.Width + 4)
               where IsStone(new MapCell(x, y))
               select new MapCell(x, y);
    }

    private bool IsStone(MapCell cell) => layout[cell] is ETile.Ground or ETile.Block;

    /// <summary>A ledge runs into a wall without an end piece; a bridge always ends in a post.</summary>
    private bool Joins(MapCell cell, MapCell next) => layout[next] == layout[cell] || (layout[cell] == ETile.Ledge && IsStone(next));

    private string MaterialOf(MapCell cell) => $"ground/{(layout[cell] == ETile.Block ? layout.Look.Block : layout.Look.Ground)}";

    private Stamp Filling(MapCell cell)
    {
        string material = MaterialOf(cell);
        if (Has($"{material}.left"))
            return Tile(IsLeftHalf(cell) ? $"{material}.left" : $"{material}.right", cell);

        bool isWorn = Scatter.At(cell.X, cell.Y) < 0.22f && Has($"{material}.worn");
        return Tile(isWorn ? $"{material}.worn" : material, cell, isMirrored: (cell.X + cell.Y) % 2 == 0);
    }

    private IEnumerable<Stamp> Outlines(MapCell cell)
    {
        // The second material is outlined against the ground too.
        bool IsOpen(MapCell next) => !IsStone(next) || (layout[cell] == ETile.Block && layout[next] != ETile.Block);

        if (IsOpen(cell.Left))
            yield return Tile("ground/side", cell);
        if (IsOpen(cell.Right))
            yield return Tile("ground/side", cell, isMirrored: true);
        if (IsOpen(cell.Below))
            yield return Tile(!IsStone(cell.Below) && Has($"{MaterialOf(cell)}.under") ? $"{MaterialOf(cell)}.under" : "ground/underside", cell);
    }

    private IEnumerable<Stamp> Cap(MapCell cell)
    {
        // The floor's bright line runs on under the blocks that stand on it.
        if (IsStone(cell.Above) && !(layout[cell] == ETile.Ground && layout[cell.Above] == ETile.Block))
            yield break;

        string material = MaterialOf(cell);
        string cap = Has($"{material}.cap") ? $"{material}.cap" : "ground/moss";
        yield return Tile(cap, cell);
        if (!IsStone(cell.Left))
            yield return Tile($"{cap}.end", cell);
        if (!IsStone(cell.Right))
            yield return Tile($"{cap}.end", cell, isMirrored: true);
        if (cap == "ground/moss" && layout[cell.Above] == ETile.Air && Scatter.At(cell.X, cell.Y, 1) < 0.3f)
            yield return Tile("ground/grass", cell, isMirrored: cell.X % 2 == 0);
    }

    private IEnumerable<Stamp> Stumps() =>
        from cell in layout.Cells
        where layout[cell] == ETile.Stump && layout[cell.Below] != ETile.Stump
        select new Stamp(Get("props/stump"), layout.FootOf(cell)) { Tint = light, Scale = new Vector2(cell.X < layout.Middle ? 1 : -1, 1) };

    /// <summary>A round material comes in two halves, which alternate from the left end of each run.</summary>
    private bool IsLeftHalf(MapCell cell) => cell.X <= 0 ? cell.X == 0 : layout[cell.Left] != layout[cell] || !IsLeftHalf(cell.Left);

    /// <summary>The shade at the lower left corner of a cell: that of the four cells around it.</summary>
    private Color DepthAt(int x, int y)
    {
        float distance = 0;
        foreach (MapCell cell in (ReadOnlySpan<MapCell>)[new(x, y), new(x - 1, y), new(x, y - 1), new(x - 1, y - 1)])
            distance += layout[cell] == ETile.Ground ? (DistanceToSurface(cell) - 1) / 4 : 0;
        return Depth.WithAlpha(distance * DepthPerCell);
    }

    private float DistanceToSurface(MapCell cell)
    {
        // Up to sixteen corners ask for the same cell.
        if (depths.TryGetValue(cell, out float known))
            return known;

        const int reach = 4;
        float nearest = reach;
        for (int y = -reach; y <= reach; y++)
        {
            for (int x = -reach; x <= reach; x++)
            {
                if (layout[new MapCell(cell.X + x, cell.Y + y)] != ETile.Ground)
                    nearest = MathF.Min(nearest, new Vector2(x, y).Length());
            }
        }

        return depths[cell] = nearest;
    }

    private Stamp Tile(string name, MapCell cell, bool isMirrored = false) =>
        new(Get(name), layout.FootOf(cell) + new Vector2(0, 0.5f)) { Tint = light, Scale = new Vector2(isMirrored ? -1 : 1, 1) };

    private Sprite Get(string name) => Sprites.Get($"world{layout.World}-{name}");

    private bool Has(string name) => Sprites.Has($"world{layout.World}-{name}");
}
