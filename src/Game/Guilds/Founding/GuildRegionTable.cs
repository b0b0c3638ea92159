using Game.Data;

namespace Game.Guilds;

public sealed class GuildRegionTable : DataTable<int, GuildRegionEntity>
{
    /// <summary>In the player's language. An id that this version does not know gives the first region.</summary>
    public string TitleOf(int id) => (Get(id) ?? Rows[0]).Title;

    protected internal override void Check(TableCheck check) => check.RequireRun(Rows, static region => region.Id, first: 0);
}
