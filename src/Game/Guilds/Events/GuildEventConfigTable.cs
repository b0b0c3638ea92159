/*
 * Defines the tables of the guild events and of their stages, and checks the rows of the events.
 */
using Game.Data;

namespace Game.Guilds;

public sealed class GuildEventConfigTable : DataTable<int, GuildEventConfigEntity>
{
    protected internal override void Check(TableCheck check)
    {
        // GuildEventItem compares an id with the weekday's number modulo 3, so an id above 2 would
        // have no day.
        check.RequireRun(Rows, static row => row.Id, first: 0);
        foreach (GuildEventConfigEntity row in Rows)
        {
            check.Require(row, row.DungeonId == row.Id, "its DungeonId must be its Id, since the battle finds its event by it");
            check.Require(row, row.HeroCounter.Count > 0, "its Counter names no element");
        }
    }
}

/// <summary>The stages of the guild events, by event.</summary>
public sealed class GuildEventDungeonTable : DungeonTable;
