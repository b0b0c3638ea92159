/*
 * Holds the milestones and requires their ids to run on from 0.
 */
using Game.Data;

namespace Game.Guilds;

public sealed class GuildActivityMilestoneTable : DataTable<int, GuildActivityMilestoneEntity>
{
    protected internal override void Check(TableCheck check) => check.RequireRun(Rows, static milestone => milestone.Id, first: 0);
}
