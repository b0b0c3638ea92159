using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of one gun offer in the list. A click opens the offer above the list.</summary>
internal sealed class UIHotSaleGunTrialItem : UIBaseButton
{
    public static readonly Vector2 CardSize = new(320, 460);

    public UIHotSaleGunTrialItem(HotSaleGunTrialSave offer)
    {
        string gun = offer.Gun!.Id;
        Name = $"Offer{gun}";
        Look = ButtonLook.None;
        Size = CardSize;
        Padding = 0;
        Clicked = () => PanelManager.Open<UIHotSaleGunTrialDetailPanel>(detail => detail.Show(offer));
        Children =
        [
            new UICardFrame(() => offer.Rarity),
            new Image(Kit.Rays) { Size = new Vector2(280), At = new Vector2(0, 72), Alpha = 0.6f, Components = [new Spinner { DegreesPerSecond = 18 }] },
            new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Equipment, gun)?.Name, Size = new Vector2(200), At = new Vector2(0, 72) },
            new Label { Key = "GunOffer/New", Style = TextStyle.Button with { Color = Kit.Good, Turn = 10 }, Anchor = Anchor.TopLeft, At = new Vector2(24, -26), IsActive = offer.IsNew },
            new Column
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 40),
                Spacing = 6,
                Children =
                [
                    new Label { Key = $"Equipment_Name/{gun}", Style = TextStyle.Button, MaxWidth = CardSize.X - 48 },
                    new Label { Key = "Common/Title_TimeEndIn", Style = TextStyle.Small },
                    new UICountdown { End = () => offer.TimeEnd },
                ],
            },
        ];
    }
}
