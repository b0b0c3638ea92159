using Game.UI;

namespace Game.Meta;

/// <summary>Shows the offer of the gun that was tried last, once, unless the offer has ended by then.</summary>
public sealed class NotifyQueueCheckShowGunTrialSale(HotSaleGunTrialSaves offers) : NotifyQueueCheckOffer("Check Show WeaponSale", rest: 1)
{
    protected override Panel? Open()
    {
        if (!offers.CanShowGunSale)
            return null;

        HotSaleGunTrialSave? offer = offers.Get(offers.WeaponShowSale, offers.Rarity);
        offers.ClearPopup();
        return offer != null && HotSaleGunTrialSaves.IsRunning(offer) ? PanelManager.Open<UIHotSaleGunTrialDetailPanel>(panel => panel.Show(offer)) : null;
    }
}
