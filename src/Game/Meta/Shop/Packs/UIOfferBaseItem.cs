using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of a gem or gold pack: the amount, a heap that grows with it, the first-time bonus and the price.</summary>
public abstract class UIOfferBaseItem : UIShopNiche
{
    protected UIOfferBaseItem(OfferBaseEntity pack, PackService packs, Color light, UIBaseButton buy)
        : base(light)
    {
        Name = $"{pack.Resource}Pack{pack.Id}";
        LightAt = new Vector2(0, 24);
        (buy.Anchor, buy.Margin, buy.Size) = (Anchor.Bottom, new Edges(0, 0, 0, 22), new Vector2(232, 76));
        string amount = pack.Value.TruncateValue();
        Children =
        [
            new Image("shop/board") { Size = new Vector2(266, 30), At = new Vector2(0, -56), IsStretched = true },
            new Image(pack.Picture) { Size = new Vector2(196, 172), At = new Vector2(-12, 30) },
            new Label { Text = () => amount, Style = TextStyle.Title, Anchor = Anchor.TopLeft, Margin = new Edges(32, 20, 0, 0) },
            Bonus(pack, packs),
            buy,
        ];
    }

    private static Image Bonus(OfferBaseEntity pack, PackService packs)
    {
        string bonus = $"+{pack.ValueFirstTime.TruncateValue()}";
        Image tag = new("shop/tag")
        {
            Name = "FirstTime",
            Size = new Vector2(132, 72),
            At = new Vector2(92, 80),
            IsShown = () => packs.HasBonus(pack),
            Children =
            [
                new Label { Key = "Shop/FirstTime", Style = TextStyle.Number with { Size = 20 }, At = new Vector2(8, 16), MaxWidth = 98 },
                new Label { Text = () => bonus, Style = TextStyle.Label with { Size = 30, Color = TextStyle.Small.Color }, At = new Vector2(8, -10), MaxWidth = 98 },
            ],
        };
        tag.AddEffect().Rotation = 10;
        return tag;
    }
}
