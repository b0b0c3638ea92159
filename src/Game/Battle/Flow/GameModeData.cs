using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The appearance of one mode's rooms.</summary>
public sealed record GameModeData(GameMode GameMode)
{
    /// <summary>The address of the map of all angel rooms. Null uses the map of the room's row.</summary>
    public string? MapAngelGlobalRef { get; init; }

    /// <summary>The world, counted from 1, whose landscape is the background of a dungeon.</summary>
    public Func<int, int> WorldOf { get; init; } = Backdrop.WorldOf;

    /// <summary>Builds the background of a map in a world.</summary>
    public Func<int, Map, SceneObject> BackGround { get; init; } = static (world, map) => map.CreateBackdrop(world);

    /// <summary>The colour of a world's sky.</summary>
    public Func<int, Color> WorldColor { get; init; } = Backdrop.ColorOf;

    public SceneObject GetBackGround(int dungeon, Map map) => BackGround(WorldOf(dungeon), map);

    public Color GetWorldColor(int dungeon) => WorldColor(WorldOf(dungeon));
}
