/*
 * Gives the guild's tables short names, reached as tables.Guild on a DatabaseManager. The struct
 * keeps only the manager and looks a table up on each access, so it is cheap to create and holds
 * no table itself.
 */
using Game.Battle;
using Game.Data;

namespace Game.Guilds;

/// <summary>The tables of the guild's activities and events.</summary>
public readonly struct GuildDatabase(DatabaseManager tables)
{
    public GuildActivityCrateTable Activity_Crate => tables.Get<GuildActivityCrateTable>();

    public GuildActivityMilestoneTable Activity_Milestone => tables.Get<GuildActivityMilestoneTable>();

    public GuildActivityShopTable Activity_Shop => tables.Get<GuildActivityShopTable>();

    public GuildEventConfigTable EventTable => tables.Get<GuildEventConfigTable>();

    public GuildEventDungeonTable Dungeon => tables.Get<GuildEventDungeonTable>();

    public BossGuildConfigTable BossConfig => tables.Get<BossGuildConfigTable>();
}

public static class GuildTables
{
    /// <summary>
    /// Adds Guild as a property, so callers write tables.Guild.Dungeon without creating the struct
    /// themselves.
    /// </summary>
    extension(DatabaseManager tables)
    {
        public GuildDatabase Guild => new(tables);
    }
}
