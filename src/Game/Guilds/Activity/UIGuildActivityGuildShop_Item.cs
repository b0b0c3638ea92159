using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Guilds;

/// <summary>An item of the guild shop with its price. Its button is never the default one, so that Enter cannot buy by accident.</summary>
public sealed class UIGuildActivityGuildShop_Item : Widget
{
    public UIGuildActivityGuildShop_Item(GuildActivityShopEntity item)
    {
        GuildRewards rewards = Host.Current.Get<GuildRewards>();
        string name = item.Item.Data is ResourceData resource ? resource.Resource.GetLocalize() : item.Item.Data!.ToText();
        Widget goods = UILootSlot.Create(item.Item.Data, 168, hasTooltip: true);
        goods.At = new Vector2(0, 28);
        Size = new Vector2(260, 360);
        Children =
        [
            new Label { Text = () => name, Style = TextStyle.Label, Anchor = Anchor.Top, Size = new Vector2(256, 60) },
            new Image(Kit.Glow) { Size = new Vector2(280), At = goods.At, Alpha = 0.4f },
            goods,
            new UIBaseButton
            {
                Name = $"ButtonBuy{item.Id}",
                Anchor = Anchor.Bottom,
                Size = new Vector2(200, 84),
                At = new Vector2(0, 8),
                Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, item.Cost.Resource)?.Name,
                IconSize = 52,
                Text = () => UIPriceButton.PriceText(item.Cost.Value, rewards.CanPay(item.Cost)),
                Spends = true,
                IsDear = item.Cost.Resource == EResource.Gem,
                Clicked = () => rewards.Buy(item),
            },
        ];
    }
}
