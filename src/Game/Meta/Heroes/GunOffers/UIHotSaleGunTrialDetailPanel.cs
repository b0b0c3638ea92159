using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One gun offer: the hero drops in with the gun, beside the three rewards and the price. It can still be bought after its end.</summary>
public sealed class UIHotSaleGunTrialDetailPanel(HotSaleGunTrialTable table) : UIOfferPanel("GunOffer/Title")
{
    private HotSaleGunTrialSave? offer;

    public void Show(HotSaleGunTrialSave offer)
    {
        this.offer = offer;
        EquipmentEntity gun = offer.Gun ?? throw new ArgumentException($"{offer.WeaponId} is no gun", nameof(offer));
        HotSaleGunTrialEntity terms = table.Require(offer.Rarity);
        UIPlayerActor actor = new() { Gun = gun.Id };
        Poster.Show(new Offer
        {
            Product = terms.ProductId,
            Context = gun.Id,
            Picture = UIOfferPoster.Pedestal(actor),
            Colour = offer.Rarity,
            Heading = LocalizeText.GetLocalize($"Equipment_Name/{gun.Id}"),
            Description = LocalizeText.GetLocalize($"Equipment_Description/{gun.Id}"),
            Rewards = terms.RewardsWith(gun),
            SaleOff = terms.SaleOff,
            End = () => offer.TimeEnd,
            Bought = _ => Close(),
        });
        actor.Show(DataManager.Save.User.HeroCurrent);
        Show();
        actor.DropIn("idle/normal", landed: actor.PlayVFXAppear);
    }

    /// <summary>A purchase that was pending may be delivered while the panel is still open.</summary>
    public override void OnUpdate()
    {
        if (offer is { IsActivated: false })
            Close();
    }
}
