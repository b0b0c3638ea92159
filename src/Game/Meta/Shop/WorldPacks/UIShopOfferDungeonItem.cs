/*
 * Builds the whole shelf card in its constructor from one pack, and nothing here changes it
 * afterwards. To show another pack, UIShopOfferDungeon destroys the card and creates a new one.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A world pack as a framed poster of its gate and bosses, above its rewards and its price.</summary>
internal sealed class UIShopOfferDungeonItem : Overlay
{
    /// <summary>
    /// Title and description are looked up once here and captured, so the labels' Text delegates
    /// return the same strings without another lookup.
    /// </summary>
    public UIShopOfferDungeonItem(OfferDungeonEntity pack)
    {
        (string title, string description) = (pack.Title, pack.Description);
        // The picture keeps a ratio of 6 to 5, so a width of 316 gives a height of about 263.
        Widget picture = pack.CreatePicture(width: 316);
        picture.At = new Vector2(0, 78);
        Name = $"WorldPack{pack.Id}";
        // The frame comes first to lie behind the rest, and the rays share the picture's offset so
        // that they turn around its centre. The star is inactive at an XValue of 1, where nothing
        // is multiplied.
        Children =
        [
            new Image($"{AtlasName.Offer}/Frame_Dungeon_{pack.FrameColor}") { Anchor = Anchor.Fill },
            new Image(Kit.Rays) { Size = new Vector2(460), At = picture.At, Alpha = 0.55f, Components = [new Spinner { DegreesPerSecond = 12 }] },
            picture,
            new Column
            {
                Anchor = Anchor.Top,
                At = new Vector2(0, -44),
                Children =
                [
                    new Label { Text = () => title, Style = TextStyle.Title, MaxWidth = 440 },
                    new Label { Text = () => description, Style = TextStyle.Body with { Size = 24 }, MaxWidth = 540 },
                ],
            },
            new UIValueStar($"{pack.XValue}x", 120) { At = new Vector2(206, 165), IsActive = pack.XValue != 1 },
            new Column
            {
                Anchor = Anchor.Bottom,
                At = new Vector2(0, 40),
                Spacing = 12,
                Children =
                [
                    UIOfferRewards.InRow(pack.ShownRewards, width: 116, pack.Colour),
                    new Row
                    {
                        Spacing = 56,
                        Children = [new UIOldPrice(pack.ProductId, pack.SaleOff, letterSize: 26), new UIBuyButton { Product = () => pack.ProductId, Width = 270 }],
                    },
                ],
            },
        ];
    }
}
