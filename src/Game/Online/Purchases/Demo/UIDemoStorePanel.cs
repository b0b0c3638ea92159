/*
 * Builds the sheet on which DemoStore asks the player to accept or cancel a purchase. The
 * constructor lays out the widgets once, and Show(IProduct) fills in title and price before it
 * opens the panel. Both buttons close the sheet, but only Accept records a yes. DemoStore waits
 * until IsOpen is false and then reads IsAccepted.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The demo store's sheet: the product, its price, and the promise that nothing is charged.</summary>
public sealed class UIDemoStorePanel : Panel
{
    /// <summary>
    /// The text column starts 276 into the plate's width of 748, which leaves 472; wrapping at 440
    /// keeps 32 free beside the title.
    /// </summary>
    private readonly Label title = new() { Style = TextStyle.Title, Wraps = true, MaxWidth = 440, TextAlign = new Vector2(0, 0.5f) };
    /// <summary>
    /// The price label reads this through a function, so setting it in Show is enough to change the
    /// text.
    /// </summary>
    private string price = "";

    public UIDemoStorePanel() => Content = new UIWindow
    {
        Title = LocalizeKey.StoreKey._Title,
        MinWidth = 820,
        Body = new Column
        {
            Spacing = 28,
            Children =
            [
                new Plate(Kit.Well)
                {
                    Size = new Vector2(748, 250),
                    Margin = new Edges(0, 12, 0, 0),
                    Children =
                    [
                        new Widget
                        {
                            Anchor = Anchor.Left,
                            Size = new Vector2(260, 250),
                            Children =
                            [
                                new Image(Kit.Rays) { Size = new Vector2(240), Alpha = 0.6f, Components = [new Spinner { DegreesPerSecond = 25 }] },
                                new Image("features/PlayGift") { Size = new Vector2(170) },
                            ],
                        },
                        new Column
                        {
                            Anchor = Anchor.Left,
                            Margin = new Edges(276, 0, 0, 0),
                            Spacing = 14,
                            Align = Align.Start,
                            Children =
                            [
                                title,
                                new Row { Spacing = Kit.Gap, Children = [new Label { Text = () => price, Style = TextStyle.Critical with { Size = 56, Turn = 0 } }, new UIDemoTag()] },
                            ],
                        },
                    ],
                },
                new Label { Key = LocalizeKey.StoreKey._NoMoney, Style = TextStyle.Body with { Size = 30, Color = Kit.Good } },
                new Row
                {
                    Spacing = Kit.Gap,
                    Children =
                    [
                        new UIBaseButton { Name = "ButtonStoreCancel", Key = LocalizeKey.StoreKey._Cancel, MinWidth = 260, Clicked = Close },
                        new UIBaseButton { Name = "ButtonStoreGet", Key = LocalizeKey.StoreKey._Get, Look = ButtonLook.Primary, MinWidth = 260, Spends = true, Clicked = Accept },
                    ],
                },
            ],
        },
    };

    /// <summary>
    /// IAPManager shows the WaitingPanel before it asks the store, so the sheet has to lie above it
    /// to be answered.
    /// </summary>
    public override bool IsAboveWaiting => true;

    public bool IsAccepted { get; private set; }

    public void Show(IProduct product)
    {
        // The title is a localization key made from the id: a product "gems" looks up
        // "Product/gems". The price is text that the store has already formatted.
        title.Key = $"Product/{product.Id}";
        price = product.LocalizedPriceString;
        Show();
    }

    private void Accept()
    {
        // Set before Close, because the store reads the answer as soon as the sheet is no longer
        // open. A click that comes after closing cannot turn a refusal into a yes, and an earlier
        // yes is kept.
        IsAccepted |= IsOpen;
        Close();
    }
}
