using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The poster of one limited bundle above a tab for each. It opens on the bundle that the player needs most.</summary>
public sealed class UIBundleLimitedOfferPanel : UIOfferPanel
{
    private readonly BundleLimitedOfferService bundles;
    private readonly List<BundleLimitedOfferEntity> packs;
    private int currentId = -1;

    public UIBundleLimitedOfferPanel(BundleLimitedOfferService bundles, BundleLimitedOfferTable table) : base("LimitedOffer/Title")
    {
        this.bundles = bundles;
        packs = [.. table.Rows.OrderBy(static pack => pack.Id)];
        Body.Add(new Row
        {
            Spacing = 10,
            Children =
            [
                new UIArrowButton(-1, () => currentId > 0, () => SetBundleContent(currentId - 1)),
                .. packs.Select((pack, index) => new UIButtonBundlePack(pack.Tag, $"LimitedOffer/Pack_{pack.Id}", () => currentId == index, () => bundles.IsBought(pack.Id))
                {
                    Clicked = () => SetBundleContent(index),
                }),
                new UIArrowButton(1, () => currentId < packs.Count - 1, () => SetBundleContent(currentId + 1)),
            ],
        });
    }

    public override void Show()
    {
        int need = bundles.GetCurrentPackNeed();
        SetBundleContent(Math.Max(0, packs.FindIndex(pack => pack.Id == need)));
        base.Show();
    }

    private void SetBundleContent(int index)
    {
        if (index == currentId || packs.ElementAtOrDefault(index) is not { Box: { } box } pack)
            return;

        currentId = index;
        Poster.Show(new Offer
        {
            Product = pack.ProductId,
            Picture = UIOfferPoster.Drawing($"offer-pictures/limited.{pack.Tag}"),
            Colour = ERarity.Ultimate,
            Lead = LocalizeText.GetLocalize("LimitedOffer/Once"),
            Heading = LocalizeText.GetLocalize($"Product/{pack.ProductId}"),
            Description = LocalizeText.GetLocalize($"EquipmentBox/Description_{box.BoxType}_{box.Rarity}"),
            Rewards = pack.Rewards,
            SaleOff = pack.SaleOff,
            IsBought = () => bundles.IsBought(pack.Id),
        });
    }
}
