/*
 * Builds one tile of the gift path from a table row and leaves every decision about the gift to
 * PlayGiftService. The path, title and reward are fixed at construction, while the rays, parcel
 * picture and buttons ask the service through callbacks, so they follow a claim without the tile
 * being rebuilt. Clicks go to the two actions that the owner passes in.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One bend of the path with its parcel: what it holds above it, the runs that it takes and one button below.</summary>
internal sealed class UIPlayGiftItem : Widget
{
    public static readonly Vector2 TileSize = new(280, 620);

    /// <summary>
    /// Heights are relative to the tile's centre: with a bend of 44, odd gifts stand at -84 and
    /// even ones at 4.
    /// </summary>
    private const float PathLevel = -40;
    private const float Bend = 44;
    private const int ParcelColours = 5;

    private static readonly Vector2 ButtonSize = new(220, 80);

    public UIPlayGiftItem(PlayGiftService gifts, PlayGiftEntity gift, bool isLast, Action claim, Action keepPlaying)
    {
        Name = $"Gift{gift.Id}";
        Children =
        [
            new Image(SideOf(gift) > 0 ? "play-gifts/path.high" : "play-gifts/path.low") { Anchor = Anchor.Fill, IsStretched = true },
            new Image(Kit.Arrow) { Size = new Vector2(36), At = new Vector2(116, PathLevel + 12 * SideOf(gift)), IsActive = !isLast },
            Stop(gifts, gift, claim, keepPlaying),
        ];
    }

    /// <summary>Everything that stands on the path, around the point where it touches it.</summary>
    private static Widget Stop(PlayGiftService gifts, PlayGiftEntity gift, Action claim, Action keepPlaying)
    {
        int id = gift.Id;
        string title = LocalizeText.GetLocalize("Common/Title_PlayGift_PlayTime", id);
        // The closed parcels repeat in a cycle of five: gift 4 uses picture 4, gift 5 picture 0
        // and gift 6 picture 1.
        string parcel = $"play-gifts/parcel.{id % ParcelColours}";
        Widget stop = new()
        {
            Size = new Vector2(TileSize.X, 540),
            At = new Vector2(0, PathLevel + Bend * SideOf(gift)),
            Children =
            [
                new Image(Kit.Rays) { Size = new Vector2(280), At = new Vector2(0, 60), IsShown = () => gifts.CanClaim(id), Components = [new Spinner { DegreesPerSecond = 20 }] },
                new Image { Sprite = () => gifts.IsClaimedPlay(id) ? "play-gifts/parcel.open" : parcel, Size = new Vector2(160), At = new Vector2(0, 54) },
                new Plate(Kit.Pill)
                {
                    Size = new Vector2(170, 44), At = new Vector2(0, -56), Children = [new Label { Text = () => title, Style = TextStyle.Label, MaxWidth = 150 }],
                },
                Buttons(gifts, id, claim, keepPlaying),
            ],
        };
        // A row without reward data still gets its tile, only with no slot above the parcel.
        if (gift.Reward.Data is { } reward)
            stop.Add(UIOfferRewards.Slot(reward, 124, ERarity.Rare)).At = new Vector2(0, 206);
        return stop;
    }

    /// <summary>
    /// The three conditions exclude each other and cover every case: claimed shows the mark,
    /// reached but unclaimed shows the claim button, and neither shows the button to keep playing.
    /// A change to one condition must keep this split, or widgets overlap at the same spot.
    /// </summary>
    private static Widget Buttons(PlayGiftService gifts, int id, Action claim, Action keepPlaying) => new()
    {
        At = new Vector2(0, -128),
        Children =
        [
            new UIBaseButton { Name = "ButtonClaim", Key = "Common/Claim", IsDefault = true, Size = ButtonSize, IsShown = () => gifts.CanClaim(id), Clicked = claim },
            new UIBaseButton
            {
                Name = "ButtonKeepPlay",
                Look = ButtonLook.Violet,
                Key = "PlayGift/KeepPlaying",
                Size = ButtonSize,
                IsShown = () => !gifts.CanClaimedPlay(id) && !gifts.IsClaimedPlay(id),
                Clicked = keepPlaying,
            },
            new UIDoneMark("Common/Claimed", letterSize: 32) { IsShown = () => gifts.IsClaimedPlay(id) },
        ],
    };

    /// <summary>1 where the path bends up, -1 where it bends down.</summary>
    private static int SideOf(PlayGiftEntity gift) => gift.Id % 2 == 0 ? 1 : -1;
}
