using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// Builds a room from a drawing: `#` stone, `=` a platform that one jumps through, `.` air; letters stand for props and are
/// kept as places. The last row's upper edge is the floor at height 0.
/// </summary>
public sealed class RangeMap
{
    private const float PlatformHeight = 0.4f;

    /// <summary>Rows of stone that go on below the drawing.</summary>
    private const int Depth = 4;

    private readonly string[] rows;
    private readonly string world;

    public RangeMap(string drawing, int world = 1)
    {
        rows = drawing.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        this.world = $"world{world}";
    }

    public int Width => rows[0].Length;

    private int Floor => rows.Length - 1;

    public Bounds Bounds => new(new Vector2(0, -2.4f), new Vector2(Width, MathF.Max(Floor, 11)));

    /// <summary>All places of a letter: the middle of the lower edge of its field.</summary>
    public IEnumerable<Vector2> PlacesOf(char letter)
    {
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < Width; column++)
                if (rows[row][column] == letter)
                    yield return new Vector2(column + 0.5f, Floor - row - 1);
    }

    public SceneObject Build()
    {
        SceneObject room = new("Room");
        for (int row = 0; row < rows.Length + Depth; row++)
            for (int column = 0; column < Width; column++)
                AddTile(room, column, row);

        AddColliders(room);
        return room;
    }

    private char At(int column, int row) =>
        row < 0 || column < 0 || column >= Width ? '.' : row >= rows.Length ? '#' : rows[row][column];

    private bool IsStone(int column, int row) => column < 0 || column >= Width || At(column, row) == '#';

    private void AddTile(SceneObject room, int column, int row)
    {
        Vector2 middle = new(column + 0.5f, Floor - row - 0.5f);
        if (At(column, row) == '=')
        {
            bool isLeftEnd = At(column - 1, row) != '=';
            bool isEnd = isLeftEnd || At(column + 1, row) != '=';
            AddPicture(room, isEnd ? "plat.left" : "plat", middle, isMirrored: isEnd && !isLeftEnd);
            return;
        }

        if (At(column, row) != '#')
            return;

        bool isOpenLeft = !IsStone(column - 1, row);
        bool isOpenRight = !IsStone(column + 1, row);
        if (!IsStone(column, row - 1))
            AddPicture(room, isOpenLeft || isOpenRight ? "top.left" : column % 4 == 3 ? "top.grass" : "top", middle, isOpenRight && !isOpenLeft);
        else if (isOpenLeft || isOpenRight)
            AddPicture(room, "left", middle, isOpenRight);
        else
            AddPicture(room, row > Floor + 1 ? "deep" : "fill", middle, (column + row) % 2 == 0);
    }

    private void AddPicture(SceneObject room, string name, Vector2 middle, bool isMirrored) => room.Add(new SceneObject(name)
    {
        LocalPosition = middle,
        FacesLeft = isMirrored,
        Components = [new SpriteGraphic($"{world}-tiles/{name}") { DrawLayer = DrawLayers.Ground }],
    });

    /// <summary>One collider for each run of fields in a row; stone goes down as far as it reaches.</summary>
    private void AddColliders(SceneObject room)
    {
        for (int row = 0; row < rows.Length; row++)
        {
            for (int column = 0; column < Width; column++)
            {
                char kind = At(column, row);
                int start = column;
                if (kind is not ('#' or '='))
                    continue;

                while (At(column + 1, row) == kind)
                    column++;
                AddCollider(room, kind == '=', start, column + 1, Floor - row, row == Floor ? 1 + Depth : 1);
            }
        }

        room.Add(Wall(-0.5f));
        room.Add(Wall(Width + 0.5f));
    }

    private static void AddCollider(SceneObject room, bool isPlatform, int left, int right, float top, float height)
    {
        if (isPlatform)
            height = PlatformHeight;
        room.Add(new SceneObject(isPlatform ? "Platform" : "Ground")
        {
            Layer = isPlatform ? LayerId.Platform : LayerId.Ground,
            LocalPosition = new Vector2((left + right) / 2f, top - height / 2),
            Components = [new BoxCollider(right - left, height) { IsOneWay = isPlatform }],
        });
    }

    private SceneObject Wall(float x) => new("Wall")
    {
        Layer = LayerId.Ground,
        LocalPosition = new Vector2(x, 10),
        Components = [new BoxCollider(1, 40)],
    };
}
