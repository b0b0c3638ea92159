using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A window with a row of cards, one for each running offer. A card leaves when its offer ends or is bought.</summary>
public abstract class UIOfferListPanel<T> : Panel
{
    private const float CardGap = 24;

    private readonly Func<List<T>> findRunning;
    private List<T> running;

    /// <param name="title">The key of the text on the ribbon.</param>
    /// <param name="empty">Shown when no offer runs.</param>
    /// <param name="findRunning">Lists the running offers in the order of their cards.</param>
    /// <param name="createCard">Creates the card of an offer.</param>
    protected UIOfferListPanel(string title, UIEmptyState empty, Func<List<T>> findRunning, Func<T, UIOfferCard> createCard)
    {
        this.findRunning = findRunning;
        running = findRunning();
        Vector2 card = UIOfferCard.CardSize;
        Content = new UIWindow
        {
            Title = title,
            HasClose = true,
            Body = new Widget
            {
                Size = new Vector2(Math.Clamp(running.Count, 2, 4.4f) * (card.X + CardGap) - CardGap, card.Y + 24),
                Children =
                [
                    new ScrollList<T>
                    {
                        Anchor = Anchor.Fill,
                        IsHorizontal = true,
                        IsVertical = false,
                        RowSize = card,
                        Spacing = new Vector2(CardGap),
                        Items = () => running,
                        Row = createCard,
                    },
                    new Stack { IsShown = () => running.Count == 0, Children = [empty] },
                ],
            },
        };
    }

    /// <summary>Read every frame.</summary>
    protected abstract int RunningCount { get; }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (RunningCount != running.Count)
            running = findRunning();
    }
}
