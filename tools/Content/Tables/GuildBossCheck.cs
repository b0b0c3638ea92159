using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;

namespace Content.Tables;

/// <summary>Looks for the skins that the lives of the guild bosses name, and for the spawn points that their attacks use in their rooms.</summary>
internal static class GuildBossCheck
{
    public static IEnumerable<string> Find(DatabaseManager tables, Templates templates) =>
        from dungeon in tables.GuildEventDungeon.Rows
        from stage in dungeon.Stages
        from room in stage.Stage.RoomRandom
        from row in room.Waves.Values.SelectMany(static wave => wave.EnemiesWave)
        where templates.Has($"Enemy/{row.Enemy}") && MapFiles.Names.Contains(room.Map)
        from problem in ProblemsOf(templates.Create($"Enemy/{row.Enemy}"), MapFiles.Get(room.Map), tables.BossGuildConfig.Rows)
        select $"[Enemy] {row.Enemy}: {problem}.";

    public static IEnumerable<string> ProblemsOf(SceneObject enemy, MapLayout map, IEnumerable<BossGuildConfigEntity> lives)
    {
        if (enemy.Find<BossGuild>() == null)
            return [];

        IEnumerable<string> skins =
            from skin in lives.Select(static life => $"lv{life.Skin}").Except(enemy.FindBelow<Figure>(withInactive: true)!.Skeleton.Skins)
            select $"its figure lacks the skin \"{skin}\"";
        IEnumerable<string> points =
            from skill in enemy.Get<SkillEngine>().AllSkills.OfType<MultiTaskSkill>()
            from point in skill.Steps.OfType<IUsesSpawnPoints>().SelectMany(static step => step.Points).Except(map.Points.ToDictionary().Keys)
            select $"it uses the spawn point {point}, which the map {map.Name} lacks";
        return skins.Concat(points);
    }
}
