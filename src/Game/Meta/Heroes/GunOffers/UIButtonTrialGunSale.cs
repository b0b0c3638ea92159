using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the gun offer that ends first. It opens that offer, or the list when several run.</summary>
public sealed class UIButtonTrialGunSale : UIOfferButton
{
    private readonly HotSaleGunTrialSaves offers;
    private HotSaleGunTrialSave? shown;

    public UIButtonTrialGunSale(HotSaleGunTrialSaves offers)
    {
        this.offers = offers;
        Name = "ButtonGunOffer";
        Frame = "ultimate";
        IsShown = Setup;
        End = () => shown?.TimeEnd ?? default;
        Picture = () => offers.RunningCount > 1 ? "heroes/offers" : shown?.Gun is { } gun ? ResourcesLoader.GetSprite(AtlasName.Equipment, gun.Id)?.Name : null;
    }

    protected override void Action()
    {
        if (FindAbove<Panel>() is not { } home || shown is not { } offer)
            return;

        if (offers.RunningCount > 1)
            home.Run(home.LeaveFor<UIHotSaleGunTrialPanel>());
        else
            home.Run(home.LeaveFor<UIHotSaleGunTrialDetailPanel>(detail => detail.Show(offer)));
    }

    /// <summary>Moves on to the next offer when the shown one is over; false when none runs.</summary>
    private bool Setup()
    {
        HotSaleGunTrialSave? first = offers.GetWeaponNewest();
        if (first != shown)
        {
            offers.RemoveEnded();
            shown = first;
            Title = first?.Gun is { } gun ? $"Equipment_Name/{gun.Id}" : null;
        }

        return shown != null;
    }
}
