/*
 * Holds the items of the guild shop and checks that each can be shown and sold.
 */
using Game.Data;

namespace Game.Guilds;

public sealed class GuildActivityShopTable : DataTable<int, GuildActivityShopEntity>
{
    /// <summary>The tags that the shop shows, upper shelf first.</summary>
    public static IReadOnlyList<string> Shelves { get; } = ["VIP", "NORMAL"];

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static item => item.Id, first: 0);
        foreach (GuildActivityShopEntity item in Rows)
        {
            // A cost of 0 or less is reported.
            check.Require(item, item.Cost.Value > 0, "it costs nothing");
            // The comparison is exact, so a tag "vip" is reported: it matches neither shelf.
            check.Require(item, Shelves.Contains(item.Tag), $"there is no shelf {item.Tag}");
        }
    }
}
