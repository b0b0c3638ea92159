/*
 * Shows the gift table as a horizontal list of UIPlayGiftItem tiles beside a card for the pack. A
 * tile's claim goes through ClaimReward to the service, which grants and saves at once; the reward
 * popup and the icons that then fly to the loadout picture only display what was granted. The pack
 * is not bought here, as its button opens UIPlayGiftX3Panel.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The play gifts as parcels along a winding path, with the pack of three at its end.</summary>
public sealed class UIPlayGiftPanel : Panel
{
    private const float FadeSeconds = 0.2f;
    private const float FlightSeconds = 0.6f;

    private readonly PlayGiftService gifts;
    private readonly ScrollList<PlayGiftEntity> path;
    private readonly Image loadoutButton = new("features/Loadout") { Anchor = Anchor.BottomLeft, At = new Vector2(90, 60), Size = new Vector2(160) };
    private readonly Overlay maskUI;

    public UIPlayGiftPanel(PlayGiftService gifts, PlayGiftTable table)
    {
        this.gifts = gifts;
        // The last row is found by reference, so that its tile omits the arrow to a next one. Keep
        // playing simply closes this panel.
        path = new ScrollList<PlayGiftEntity>
        {
            Anchor = Anchor.Fill,
            Margin = 10,
            IsHorizontal = true,
            IsVertical = false,
            RowSize = UIPlayGiftItem.TileSize,
            Items = () => table.Rows,
            Row = gift => new UIPlayGiftItem(gifts, gift, isLast: gift == table.Rows[^1], () => ClaimReward(gift.Id), Close),
        };
        Content = new UIWindow
        {
            Title = "PlayGift/Title",
            HasClose = true,
            Body = new Row
            {
                Width = 1660,
                Spacing = Kit.Gap,
                Children = [new Plate("play-gifts/meadow") { Grow = 1, Height = UIPlayGiftItem.TileSize.Y + 20, Children = [path] }, Pack(table)],
            },
        };
        // The mask stays in place at alpha 0 and is transparent to touches, so it does not block
        // the path beneath it.
        maskUI = Add(new Overlay { Alpha = 0, TouchMode = TouchMode.Transparent, Children = [new Fill(Kit.Veil.WithAlpha(0.75f)), loadoutButton] });
    }

    /// <summary>
    /// Ids are expected to run from 1, so the highest claimed id minus one is its row index: after
    /// claiming gift 3 the list scrolls to index 2. An id beyond the table is capped to the last
    /// row.
    /// </summary>
    public override void Show()
    {
        base.Show();
        if (gifts.LastClaimed > 0)
            Delay(0.3f, () => path.ScrollTo(Math.Min(gifts.LastClaimed, path.Items().Count) - 1, atStart: true));
    }

    /// <summary>
    /// Visible only while the pack has a product and is not bought.
    /// </summary>
    private Widget Pack(PlayGiftTable table) => new()
    {
        Size = new Vector2(330, UIPlayGiftItem.TileSize.Y + 20),
        IsShown = () => table.PackProduct != null && !gifts.IsPurchased,
        Children =
        [
            new UICardFrame(static () => ERarity.Epic),
            new Image(Kit.Rays) { Size = new Vector2(310), At = new Vector2(0, 70), Alpha = 0.6f, Components = [new Spinner { DegreesPerSecond = 14 }] },
            new Image("offer-pictures/gifts") { Size = new Vector2(343, 320), At = new Vector2(0, 70), Components = [new UIHover { Distance = 5 }] },
            new Label { Key = "Product/gift_pack", Style = TextStyle.Title, MaxWidth = 280, Anchor = Anchor.Top, At = new Vector2(0, -36) },
            new Label { Key = "PlayGift/PackShort", Style = TextStyle.Body, Wraps = true, Width = 270, At = new Vector2(0, -130) },
            new UIBaseButton
            {
                Name = "ButtonPack",
                Look = ButtonLook.Primary,
                Text = static () => "x3",
                TextStyle = TextStyle.Title,
                Width = 250,
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 40),
                Clicked = static () => PanelManager.Open<UIPlayGiftX3Panel>(),
            },
        ],
    };

    /// <summary>
    /// Claim returns an empty list for a gift that is unreached or already claimed, so a repeated
    /// click opens no popup.
    /// </summary>
    private void ClaimReward(int gift)
    {
        if (gifts.Claim(gift) is { Count: > 0 } loot)
            PanelManager.ShowRewards(loot, isLoot: false).OnClosed += () => Run(OnCloseReward(loot));
    }

    private async Task OnCloseReward(List<LootParams> loot)
    {
        Vector2 middle = ToScreen(Area.Centre);
        maskUI.FadeTo(1, FadeSeconds);
        // Icons leave 0.05 seconds apart, the third one 0.1 seconds after the first, and the mask
        // fades out only after all flights have ended.
        await Task.WhenAll(loot.Select((one, index) => UIHelper.FloatIcon(LootLook.Of(one.Data).Picture, middle, loadoutButton, FlightSeconds * 2, delay: 0.05f * index)));
        maskUI.FadeTo(0, FadeSeconds);
    }
}
