using Game.UI;

namespace Game.Meta;

/// <summary>All running gun offers, the one that ends first at the left.</summary>
public sealed class UIHotSaleGunTrialPanel(HotSaleGunTrialSaves offers) : UIOfferListPanel<HotSaleGunTrialSave>(
    "GunOffer/ListTitle", new UIEmptyState("heroes/offers", "GunOffer/Empty"), offers.FindRunning, static offer => new UIHotSaleGunTrialItem(offer))
{
    protected override int RunningCount => offers.RunningCount;
}
