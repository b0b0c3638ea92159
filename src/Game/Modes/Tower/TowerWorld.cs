using Game.Battle;
using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The look of the tower: its tiles, and a time of day for each kind of challenge.</summary>
public static class TowerWorld
{
    /// <summary>The number under which the tower's tiles, maps and music are filed.</summary>
    public const int World = 104;

    public static GameModeData ModeData { get; } = new(GameMode.Tower)
    {
        WorldOf = static _ => World,
        WorldColor = static _ => SkyOf(EChallenge.Normal).Middle,
    };

    public static Sky SkyOf(EChallenge challenge) => Skies.Find(challenge switch
    {
        EChallenge.Normal => "tower.day",
        EChallenge.Boss => "tower.night",
        _ => "tower.dusk",
    })!;

    /// <summary>The room of a campaign boss keeps the backdrop of its own world.</summary>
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
