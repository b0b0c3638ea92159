using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The content of a map file; see content/maps/README.md. A cell is one unit, the floor lies at y 0 and the middle of
/// the room at x 0. A layout is never changed after reading, so battles share it.
/// </summary>
public sealed record MapLayout
{
    /// <summary>How much of the ground the camera shows at rest.</summary>
    private const float VisibleDepth = 2.425f;

    /// <summary>Under an open sky the camera may rise at least this far, to follow a double jump from a ledge.</summary>
    private const float SkyHeight = 12.6f;

    public required string Name { get; init; }

    public ERoomType RoomType { get; init; }

    /// <summary>The world whose tiles and props it uses, from 1.</summary>
    public int World { get; init; } = 1;

    /// <summary>The terrain by column, then by row from the floor upwards.</summary>
    public required ETile[,] Tiles { private get; init; }

    /// <summary>The distance from the left edge to x 0.</summary>
    public float Middle { get; init; }

    public MapCell Start { get; init; }

    public MapCell Portal { get; init; }

    public IReadOnlyList<(ESpawnPoint Id, MapCell Cell)> Points { get; init; } = [];

    public IReadOnlyList<(ERoomObject Kind, MapCell Cell)> Objects { get; init; } = [];

    public IReadOnlyList<MapProp> Props { get; init; } = [];

    /// <summary>Where the lessons of a tutorial room begin.</summary>
    public IReadOnlyList<(string Name, MapCell Cell)> Cues { get; init; } = [];

    public required MapLook Look { get; init; }

    /// <summary>What could not be read. The rest of the map is usable unless it has no start or no portal.</summary>
    public IReadOnlyList<MapProblem> Problems { get; init; } = [];

    /// <summary>The line of the file that holds the floor.</summary>
    public int FloorLine { get; init; }

    public int Width => Tiles.GetLength(0);

    /// <summary>The number of rows above the floor.</summary>
    public int Height => Tiles.GetLength(1) - 1;

    /// <summary>Under a roof it ends with the drawing, so that the floor stays in sight while the hero jumps.</summary>
    public Bounds Boundary => new(new Vector2(-Middle, -VisibleDepth), new Vector2(Width - Middle, HasRoof ? Height : MathF.Max(Height, SkyHeight)));

    /// <summary>Every cell of the drawing, row by row from the floor upwards.</summary>
    public IEnumerable<MapCell> Cells => from y in Enumerable.Range(-1, Height + 1) from x in Enumerable.Range(0, Width) select new MapCell(x, y);

    private bool HasRoof => Enumerable.Range(0, Width).All(x => Tiles[x, Height].IsSolid);

    /// <summary>Beyond the drawing, the terrain of its nearest edge goes on.</summary>
    public ETile this[MapCell cell] => Tiles[Math.Clamp(cell.X, 0, Width - 1), Math.Clamp(cell.Y + 1, 0, Height)];

    /// <summary>The sides of the room count as walls, whether or not any are drawn.</summary>
    public bool IsSolid(MapCell cell) => cell.X < 0 || cell.X >= Width || this[cell].IsSolid;

    /// <summary>The height up to which the terrain at this x is solid.</summary>
    public float TerraceAt(float x) => Enumerable.Range(0, Height).TakeWhile(y => this[CellAt(new Vector2(x, y))].IsSolid).Count();

    /// <summary>The middle of the cell's lower edge.</summary>
    public Vector2 FootOf(MapCell cell) => new(cell.X + 0.5f - Middle, cell.Y);

    public MapCell CellAt(Vector2 point) => new((int)MathF.Floor(point.X + Middle), (int)MathF.Floor(point.Y));

    public IEnumerable<MapCell> CellsOf(ERoomObject kind) => Objects.Where(placed => placed.Kind == kind).Select(placed => placed.Cell);

    /// <summary>The unbroken horizontal runs of the tiles that pass a test: the leftmost cell and the length of each.</summary>
    public IEnumerable<(MapCell First, int Length)> Runs(Func<ETile, bool> belongs)
    {
        foreach (MapCell cell in Cells.Where(cell => belongs(this[cell]) && (cell.X == 0 || !belongs(this[cell.Left]))))
            yield return (cell, Enumerable.Range(cell.X, Width - cell.X).TakeWhile(x => belongs(this[cell with { X = x }])).Count());
    }

    /// <summary>A copy in which these cells are air.</summary>
    public MapLayout Without(params ReadOnlySpan<MapCell> cells)
    {
        ETile[,] tiles = (ETile[,])Tiles.Clone();
        foreach (MapCell cell in cells)
            tiles[cell.X, cell.Y + 1] = ETile.Air;
        return this with { Tiles = tiles };
    }

    /// <summary>A problem located at a cell of the drawing.</summary>
    public MapProblem ProblemAt(MapCell cell, string message) => new(FloorLine - cell.Y - 1, cell.X + 1, message);
}
