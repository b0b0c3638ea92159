using Game.Data;

namespace Game.Battle;

/// <summary>Finds the groups of pictures that a level's enemies need. A summoned enemy is drawn in the group of its summoner.</summary>
public static class EnemyPictures
{
    /// <summary>Meant as a preparation of the battle's scene, so that no page is read in the middle of a fight.</summary>
    public static void Load(DungeonEntity? dungeon)
    {
        foreach (string group in dungeon == null ? [] : GroupsOf(dungeon))
            Sprites.Load(group);
    }

    public static IEnumerable<string> GroupsOf(DungeonEntity dungeon)
    {
        IEnumerable<string> addresses =
            from stage in dungeon.Stages
            from room in stage.Stage.RoomRandom
            from wave in room.Waves.Values
            from enemy in wave.EnemiesWave
            select $"Enemy/{enemy.Enemy}";

        Templates templates = Host.Current.Templates;
        return addresses.Distinct().Where(templates.Has)
            .SelectMany(address => templates.Create(address).FindBelow<Figure>(withInactive: true)?.Skeleton.PictureGroups ?? [])
            .Distinct();
    }
}
