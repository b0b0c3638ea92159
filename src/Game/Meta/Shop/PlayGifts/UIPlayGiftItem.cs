using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One bend of the path with its parcel: what it holds above it, the runs that it takes and one button below.</summary>
internal sealed class UIPlayGiftItem : Widget
{
    public static readonly Vector2 TileSize = new(280, 620);

    private const float Bend = 44;
    private const int ParcelColours = 5;

    public UIPlayGiftItem(PlayGiftService gifts, PlayGiftEntity gift, bool isLast, Action claim, Action keepPlaying)
    {
        int id = gift.Id;
        bool isHigh = id % 2 == 0;
        float y = (isHigh ? Bend : -Bend) - 40;
        string title = LocalizeText.GetLocalize("Common/Title_PlayGift_PlayTime", id);
        string parcel = $"play-gifts/parcel.{id % ParcelColours}";
        Name = $"Gift{id}";
        Children =
        [
            new Image(isHigh ? "play-gifts/path.high" : "play-gifts/path.low") { Anchor = Anchor.Fill, IsStretched = true },
            new Image(Kit.Arrow) { Size = new Vector2(36), At = new Vector2(116, (isHigh ? 12 : -12) - 40), IsActive = !isLast },
            new Image(Kit.Rays) { Size = new Vector2(280), At = new Vector2(0, y + 60), IsShown = () => gifts.CanClaim(id), Components = [new Spinner { DegreesPerSecond = 20 }] },
            new Image { Sprite = () => gifts.IsClaimedPlay(id) ? "play-gifts/parcel.open" : parcel, Size = new Vector2(160), At = new Vector2(0, y + 54) },
            new Plate(Kit.Pill) { Size = new Vector2(170, 44), At = new Vector2(0, y - 56), Children = [new Label { Text = () => title, Style = TextStyle.Label, MaxWidth = 150 }] },
            new Widget
            {
                At = new Vector2(0, y - 128),
                Children =
                [
                    new UIBaseButton { Name = "ButtonClaim", Key = "Common/Claim", IsDefault = true, Size = new Vector2(220, 80), IsShown = () => gifts.CanClaim(id), Clicked = claim },
                    new UIBaseButton
                    {
                        Name = "ButtonKeepPlay",
                        Look = ButtonLook.Violet,
                        Key = "PlayGift/KeepPlaying",
                        Size = new Vector2(220, 80),
                        IsShown = () => !gifts.IsReached(id) && !gifts.IsClaimedPlay(id),
                        Clicked = keepPlaying,
                    },
                    new UIDoneMark("Common/Claimed", letterSize: 32) { IsShown = () => gifts.IsClaimedPlay(id) },
                ],
            },
        ];
        if (gift.Reward.Data is { } reward)
            Add(UIOfferRewards.Slot(reward, 124, ERarity.Rare)).At = new Vector2(0, y + 206);
    }
}
