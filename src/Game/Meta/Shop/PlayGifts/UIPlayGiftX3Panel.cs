using Game.Core;

namespace Game.Meta;

/// <summary>The poster of the pack that holds every play gift twice more.</summary>
public sealed class UIPlayGiftX3Panel(PlayGiftService gifts, PlayGiftTable table) : UIOfferPanel("PlayGift/Title")
{
    /// <summary>The struck-out price is five times the real one.</summary>
    private const int SaleOff = 80;

    public override void Show()
    {
        Poster.Show(new Offer
        {
            Product = table.PackProduct ?? "",
            Picture = UIOfferPoster.Drawing("offer-pictures/gifts"),
            Heading = LocalizeText.GetLocalize("Product/gift_pack"),
            Description = LocalizeText.GetLocalize("PlayGift/PackDescription"),
            Rewards = table.PackRewards,
            SaleOff = SaleOff,
            IsBought = () => gifts.IsPurchased,
            Bought = _ => Close(),
        });
        base.Show();
    }
}
