using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildColorFlagTable : DataTable<int, GuildColorFlagEntity>
{
    /// <summary>An id that this version does not know gives the first set.</summary>
    public GuildColorFlagEntity Of(GuildFlagModel flag) => Get(flag[EGuildEditFlag.Color]) ?? Rows[0];

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static set => set.Id, first: 0);
        foreach (GuildColorFlagEntity set in Rows)
            check.Require(set, Array.TrueForAll([set.BackgroundColor, set.FilledColor, set.SymbolColor], static text => Color.TryHex(text, out _)), "a colour cannot be read");
    }
}
