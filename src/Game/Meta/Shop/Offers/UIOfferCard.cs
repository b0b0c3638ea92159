using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One timed offer in a <see cref="UIOfferListPanel{T}"/>: its picture, its name and the time that is left.</summary>
public abstract class UIOfferCard : UIBaseButton
{
    public static readonly Vector2 CardSize = new(320, 460);

    protected UIOfferCard(ERarity colour, Widget picture, string nameKey, bool isNew, Func<DateTime> end)
    {
        Look = ButtonLook.None;
        Size = CardSize;
        Padding = 0;
        picture.At = new Vector2(0, 72);
        Children =
        [
            new UICardFrame(() => colour),
            picture,
            new Label { Key = "Offer/New", Style = TextStyle.Button with { Color = Kit.Good, Turn = 10 }, Anchor = Anchor.TopLeft, At = new Vector2(24, -26), IsActive = isNew },
            new Column
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 40),
                Spacing = 6,
                Children =
                [
                    new Label { Key = nameKey, Style = TextStyle.Button, MaxWidth = CardSize.X - 48 },
                    new Label { Key = "Common/Title_TimeEndIn", Style = TextStyle.Small },
                    new UICountdown { End = end },
                ],
            },
        ];
    }
}
