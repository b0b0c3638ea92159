using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild's shop: items tagged "VIP" on the upper shelf, "NORMAL" ones on the lower.</summary>
public sealed class UIGuildActivityGuildShop_Page : UIContentTab
{
    public UIGuildActivityGuildShop_Page()
    {
        GuildActivityShopTable shop = Host.Current.Get<GuildActivityShopTable>();
        Add(new UIGuildAlcove
        {
            Children = [new Column { Spacing = 20, Children = [.. GuildActivityShopTable.Shelves.Select(tag => Shelf(tag, shop.Rows.Where(item => item.Tag == tag)))] }],
        });
    }

    private static Widget Shelf(string tag, IEnumerable<GuildActivityShopEntity> items) => new()
    {
        Size = new Vector2(1700, 360),
        Children =
        [
            new Plate("guild-hall/shelf") { Anchor = Anchor.BottomEdge, Height = 56, At = new Vector2(0, 70) },
            new Plate("quests/slip")
            {
                Anchor = Anchor.Left,
                Size = new Vector2(230, 130),
                At = new Vector2(10, 40),
                LocalRotation = 3,
                Children = [new Label { Key = $"Guild/Title_Shelf_{tag}", Style = UIGuildKit.Ink, Wraps = true, Size = new Vector2(180, 84) }],
            },
            new Row { At = new Vector2(110, 0), Spacing = 16, Children = [.. items.Select(static item => new UIGuildActivityGuildShop_Item(item))] },
        ],
    };
}
