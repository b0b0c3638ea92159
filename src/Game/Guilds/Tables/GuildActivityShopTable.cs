using Game.Data;

namespace Game.Guilds;

public sealed class GuildActivityShopTable : DataTable<int, GuildActivityShopEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (GuildActivityShopEntity item in Rows)
            check.Require(item, item.Cost.Value > 0, "it costs nothing");
    }
}
