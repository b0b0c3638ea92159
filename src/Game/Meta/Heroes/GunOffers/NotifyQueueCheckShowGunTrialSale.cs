using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows the offer of the gun that was tried last, once. An offer that is gone meanwhile is skipped.</summary>
public sealed class NotifyQueueCheckShowGunTrialSale(HotSaleGunTrialSaves offers) : NotifyQueueData("Check Show WeaponSale")
{
    private const float Rest = 1;

    public override bool IsShowOnly { get; set; }

    public override async Task Notify()
    {
        if (!offers.CanShowGunSale || PanelManager.Instance is not { } manager)
            return;

        if (offers.Get(offers.WeaponShowSale, offers.Rarity) is not { } offer || !HotSaleGunTrialSaves.IsRunning(offer))
        {
            offers.ClearPopup();
            return;
        }

        UIHotSaleGunTrialDetailPanel detail = PanelManager.Open<UIHotSaleGunTrialDetailPanel>(panel => panel.Show(offer));
        await manager.Until(() => !detail.IsOpen);
        offers.ClearPopup();
        await manager.Wait(Rest);
    }
}
