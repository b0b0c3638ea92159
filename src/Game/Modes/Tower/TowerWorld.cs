using Game.Battle;
using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The look of the tower: its tiles, and the time of day that tells a floor's kind.</summary>
public static class TowerWorld
{
    /// <summary>The number under which the tower's tiles, maps and music are filed.</summary>
    public const int World = 104;

    public static GameModeData ModeData { get; } = new(GameMode.Tower)
    {
        WorldOf = static _ => World,
        ColorOf = static _ => SkyOf(EChallenge.Normal).Middle,
    };

    public static Sky SkyOf(EChallenge challenge) => Skies.Find(challenge switch
    {
        EChallenge.Normal => "tower.day",
        EChallenge.Boss => "tower.night",
        _ => "tower.dusk",
    })!;

    /// <summary>A boss from the campaign brings its own room, which keeps its sky.</summary>
    public static SceneObject CreateBackdrop(Map map, EChallenge challenge) =>
        map.Layout.World == World ? map.CreateBackdrop(World, SkyOf(challenge)) : map.CreateBackdrop(map.Layout.World);

    /// <summary>Loads the tiles and enemies of the floor that is about to be played.</summary>
    public static void LoadPictures()
    {
        DungeonEntity floor = new(0);
        floor.AddStage(DataManager.Base.Get<TowerDungeonTable>().Floors.GetStage(DataManager.Save.TowerSession.CurrentStage), buffCount: 0);
        foreach (int world in floor.GetStage(0).RoomRandom.Select(static room => MapFiles.Get(room.Map).World).Append(World).Distinct())
            Sprites.Load($"world{world}");
        EnemyPictures.Load(floor);
    }
}
