using Game.Data;

namespace Game.Guilds;

/// <summary>The store reads the same file, as it does those of the milestones and the shop.</summary>
public sealed class GuildActivityCrateTable : DataTable<int, GuildActivityCrateEntity>
{
    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static crate => crate.Id, first: 0);
        foreach ((GuildActivityCrateEntity before, GuildActivityCrateEntity crate) in Rows.Zip(Rows.Skip(1)))
            check.Require(crate, crate.GuildPointRequire >= before.GuildPointRequire, "it needs fewer points than the crate before it");
    }
}
