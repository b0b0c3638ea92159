using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The weekly crates. The guild store reads the same file, and also those of the milestones and the shop.</summary>
public sealed class GuildActivityCrateTable : DataTable<int, GuildActivityCrateEntity>
{
    /// <summary>Counts in the order of the rows, up to the first crate that needs more points than the guild has.</summary>
    public int CountUnlocked(Guild guild)
    {
        int count = 0;
        while (count < Size && Rows[count].GuildPointRequire <= guild.GuildPoint)
            count++;
        return count;
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static crate => crate.Id, first: 0);
        foreach ((GuildActivityCrateEntity before, GuildActivityCrateEntity crate) in Rows.Zip(Rows.Skip(1)))
            check.Require(crate, crate.GuildPointRequire >= before.GuildPointRequire, "it needs fewer points than the crate before it");
    }
}
