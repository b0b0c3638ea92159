using System.Numerics;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The layout of every paid offer: a picture that breaks out of a coloured window, and beside it the rewards and the price.</summary>
public sealed class UIOfferPoster : Row
{
    private const float TextWidth = 640;

    private static readonly Vector2 WindowSize = new(540, 620);
    private static readonly TextStyle LeadStyle = TextStyle.Button with { Color = TextStyle.Small.Color };

    public UIOfferPoster() => Spacing = 56;

    /// <summary>A floating drawing that is wider than the window. Drawings of 600 x 560 fit best.</summary>
    public static Widget Drawing(string sprite) => new Image(sprite) { Size = new Vector2(700, 654), At = new Vector2(-26, 52), Components = [new UIHover()] };

    /// <summary>A hero on a pedestal whose head rises above the window.</summary>
    public static Widget Pedestal(UIPlayerActor actor)
    {
        actor.FigureHeight = 500;
        return new UIHeroPedestal(actor) { Anchor = Anchor.Bottom, At = new Vector2(-24, -14) };
    }

    /// <summary>Replaces the offer on show.</summary>
    public void Show(Offer offer)
    {
        foreach (SceneObject child in Children.ToArray())
            child.Destroy();
        Add(Window(offer));
        Add(Terms(offer));
    }

    private static Widget Window(Offer offer) => new()
    {
        Size = WindowSize,
        Children =
        [
            new UICardFrame(() => offer.Colour),
            new Widget
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(14, 19, 14, 22),
                IsClipping = true,
                Children = [new Image(Kit.Rays) { Size = new Vector2(860), At = new Vector2(0, 30), Alpha = 0.5f, Components = [new Spinner { DegreesPerSecond = 14 }] }],
            },
            offer.Picture,
            new UIValueStar($"{offer.XValue}x", 190) { Anchor = Anchor.BottomRight.By(0.72f, 0.14f), IsActive = offer.XValue != 1 },
        ],
    };

    private static Column Terms(Offer offer) => new()
    {
        Width = TextWidth,
        Spacing = 18,
        Children =
        [
            new Label { Name = "Lead", Text = () => offer.Lead, Style = LeadStyle, MaxWidth = TextWidth, IsActive = offer.Lead != "" },
            new Label { Text = () => offer.Heading, Style = TextStyle.Huge with { Size = 64 }, MaxWidth = TextWidth },
            new Label { Text = () => offer.Description, Style = TextStyle.Body with { Size = 28 }, Wraps = true, Width = TextWidth, IsActive = offer.Description != "" },
            new UIOfferRewards(offer.Rewards, offer.Colour) { Width = TextWidth },
            new Row
            {
                Spacing = 12,
                IsActive = offer.End != null,
                Children = [new Label { Key = "Common/Title_TimeEndIn", Style = TextStyle.Body }, new UICountdown { End = offer.End ?? (static () => default) }],
            },
            new Row
            {
                Spacing = 60,
                Margin = new Edges(0, 10, 0, 0),
                IsShown = () => offer.IsBought?.Invoke() != true,
                Children =
                [
                    new UIOldPrice(offer.Product, offer.SaleOff),
                    new UIBuyButton
                    {
                        Product = () => offer.Product,
                        Context = () => offer.Context,
                        Size = new Vector2(340, 120),
                        TextStyle = TextStyle.Title with { Size = 50 },
                        Bought = offer.Bought,
                    },
                ],
            },
            new UIDoneMark("Offer/Bought") { Height = 130, IsShown = () => offer.IsBought?.Invoke() == true },
        ],
    };
}
