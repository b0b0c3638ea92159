using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>All running gun offers, the one that ends first at the left.</summary>
public sealed class UIHotSaleGunTrialPanel : Panel
{
    private const float CardGap = 24;

    private readonly HotSaleGunTrialSaves offers;
    private List<HotSaleGunTrialSave> running = [];

    public UIHotSaleGunTrialPanel(HotSaleGunTrialSaves offers)
    {
        this.offers = offers;
        Setup();
        Vector2 card = UIHotSaleGunTrialItem.CardSize;
        Content = new UIWindow
        {
            Title = "GunOffer/ListTitle",
            HasClose = true,
            Body = new Widget
            {
                Size = new Vector2(Math.Clamp(running.Count, 2, 4.4f) * (card.X + CardGap) - CardGap, card.Y + 24),
                Children =
                [
                    new ScrollList<HotSaleGunTrialSave>
                    {
                        Anchor = Anchor.Fill,
                        IsHorizontal = true,
                        IsVertical = false,
                        RowSize = card,
                        Spacing = new Vector2(CardGap),
                        Items = () => running,
                        Row = static offer => new UIHotSaleGunTrialItem(offer),
                    },
                    new UIEmptyState("heroes/offers", "GunOffer/Empty") { IsShown = () => running.Count == 0 },
                ],
            },
        };
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (offers.RunningCount != running.Count)
            Setup();
    }

    private void Setup()
    {
        offers.RemoveEnded();
        running = [.. offers.Saves.Where(HotSaleGunTrialSaves.IsRunning).OrderBy(static offer => offer.TimeEnd)];
    }
}
