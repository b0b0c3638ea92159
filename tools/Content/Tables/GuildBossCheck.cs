/*
 * Follows the guild dungeons through stages, rooms and waves to their enemies, builds those that
 * have a template, and compares the skins of a boss's figure with the ones its configured lives
 * ask for.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;

namespace Content.Tables;

/// <summary>Looks for the skins that the lives of the guild bosses name.</summary>
internal static class GuildBossCheck
{
    public static IEnumerable<string> Find(DatabaseManager tables, Templates templates) =>
        from dungeon in tables.Guild.Dungeon.Rows
        from stage in dungeon.Stages
        from room in stage.Stage.RoomRandom
        from row in room.Waves.Values.SelectMany(static wave => wave.EnemiesWave)
        where templates.Has($"Enemy/{row.Enemy}")
        from problem in ProblemsOf(templates.Create($"Enemy/{row.Enemy}"), tables.Guild.BossConfig.Rows)
        select $"[Enemy] {row.Enemy}: {problem}.";

    public static IEnumerable<string> ProblemsOf(SceneObject enemy, IEnumerable<BossGuildConfigEntity> lives)
    {
        if (enemy.Find<BossGuild>() == null)
            return [];

        // Except works on sets, so lives sharing a Skin yield one problem; a Skin of 2 is looked
        // up as "lv2".
        return
            from skin in lives.Select(static life => $"lv{life.Skin}").Except(enemy.FindBelow<Figure>(withInactive: true)!.Skeleton.Skins)
            select $"its figure lacks the skin \"{skin}\"";
    }
}
