/*
 * Shows one pack at a time: the free gift and the tabs are built once, while Setup replaces the
 * cards when a tab or Show picks another pack. The field currentPack joins these parts, since each
 * tab compares it with its own id to tell whether it is selected.
 */
using Game.UI;

namespace Game.Meta;

/// <summary>The free gift and the three bundles of one pack, above a tab for each pack.</summary>
public sealed class UISevenDaysLoginBundlePanel : Panel
{
    private readonly SevenDaysLoginService login;
    private readonly SevenDaysLoginBundleTable packs;
    private readonly Row cards = new() { Spacing = Kit.Gap };
    /// <summary>
    /// Packs count from 0, so -1 lets the first Setup get past its early return and build the
    /// cards.
    /// </summary>
    private int currentPack = -1;

    public UISevenDaysLoginBundlePanel(SevenDaysLoginService login, SevenDaysLoginBundleTable packs)
    {
        (this.login, this.packs) = (login, packs);
        Content = new UIWindow
        {
            Title = "SevenDaysLogin/Bundles",
            HasClose = true,
            Body = new Column
            {
                Spacing = 30,
                Children =
                [
                    new Row { Spacing = Kit.Gap, Children = [UIParcelCard.FreeGift(login.RewardBundleLogin, () => login.IsClaimedBundleLogin, login.ClaimBundleLogin), cards] },
                    new Row { Spacing = 16, Children = [.. packs.Rows.Select(Tab)] },
                ],
            },
        };
    }

    public override void Show() => Show(login.GetCurrentPack());

    public void Show(int pack)
    {
        // The cards are exchanged first, so the panel does not come up with those of the pack seen
        // last.
        Setup(pack);
        base.Show();
    }

    private UIButtonBundlePack Tab(SevenDaysLoginBundleEventEntity pack)
    {
        int id = pack.EventId;
        Predicate<SevenDaysLoginBundleEntity> isBought = login.IsBought;
        return new UIButtonBundlePack(pack.Tag, $"SevenDaysLogin/Pack_{id}", () => currentPack == id, () => pack.RewardBundles.TrueForAll(isBought))
        {
            Width = 240,
            Clicked = () => Setup(id),
        };
    }

    private void Setup(int pack)
    {
        // Each card asks IsBought through a lambda, so a purchase within the same pack needs no
        // rebuild.
        if (pack == currentPack)
            return;

        currentPack = pack;
        // The loop walks a copy, because destroying a card may change the list of children.
        foreach (SceneObject card in cards.Children.ToArray())
            card.Destroy();
        foreach (SevenDaysLoginBundleEntity bundle in packs.Get(pack)?.RewardBundles ?? [])
            cards.Add(UIParcelCard.ForSale(bundle.Id, bundle.ProductId, bundle.Rewards, () => login.IsBought(bundle)));
    }
}
