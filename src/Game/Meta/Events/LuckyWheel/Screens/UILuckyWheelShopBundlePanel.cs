/*
 * Lays out a row of parcel cards, the free gift first and then the bundles in table order. A
 * bundle's Id doubles as the size of its card, which ForSale limits to 0 to 2. No isBought is
 * passed, so a bundle keeps its buy button.
 */
using Game.UI;

namespace Game.Meta;

/// <summary>The wheel's free gift and its bundles of wind keys.</summary>
public sealed class UILuckyWheelShopBundlePanel : UIWheelSeasonPanel
{
    public UILuckyWheelShopBundlePanel(LuckyWheelService wheel, LuckyWheelBundleTable bundles) : base(wheel)
    {
        Row cards = new()
        {
            Spacing = Kit.Gap,
            Children =
            [
                UIParcelCard.FreeGift(wheel.RewardBundleLogin, () => wheel.IsClaimedBundleLogin, wheel.ClaimBundleLogin),
                .. bundles.Rows.Select(static bundle => UIParcelCard.ForSale(bundle.Id, bundle.ProductId, bundle.Rewards)),
            ],
        };
        Content = new UIWindow { Title = "LuckyWheel/Bundles", HasClose = true, Body = new Column { Spacing = Kit.Gap, Children = [CreateClock(), cards] } };
    }
}
