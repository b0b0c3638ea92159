/*
 * Checks the timed offers of trial guns, from activation through button, list, detail panel and
 * purchase to the popup. Tests reach the saved offers through the host of a simulated device,
 * press buttons by name and let time pass with Run. Where an offer has to end, EndIn moves its
 * date, so no test waits for the real duration. xUnit builds a new instance for each case, so
 * device is created before it and disposed after it.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class GunOfferTests : IDisposable
{
    private const int Kunai = 25;
    private const int Shuriken = 26;

    private readonly Device device = new();

    private HotSaleGunTrialSaves Offers => device.Host.Get<HotSaleGunTrialSaves>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void A_running_offer_is_not_extended_and_an_ended_one_begins_anew()
    {
        Offers.Activate(Kunai, ERarity.Epic);
        HotSaleGunTrialSave offer = Offers.GetWeaponNewest()!;
        // Kept as a value before two seconds pass, so a second activation that restarted the clock
        // would show as a later end.
        DateTime end = offer.TimeEnd;
        device.Host.Run(2);
        Offers.Activate(Kunai, ERarity.Epic);
        Assert.Equal(end, offer.TimeEnd);

        // An ended offer counts as absent although nothing has removed it yet. Activating again
        // must leave one save with a later date, not an old and a new one side by side.
        EndIn(offer, seconds: 0);
        Assert.Null(Offers.GetWeaponNewest());
        Offers.Activate(Kunai, ERarity.Epic);
        Assert.True(Assert.Single(Offers.Saves).TimeEnd > end);
    }

    [Fact]
    public void The_button_opens_the_list_of_several_offers_and_goes_with_the_last()
    {
        Offers.Activate(Kunai, ERarity.Epic);
        Offers.Activate(Shuriken, ERarity.Legendary);
        // The ends run against the order of activation: Kunai comes first but has 6 seconds,
        // Shuriken 3. The list must therefore start with Shuriken, drop it after 3 seconds and be
        // empty after 6.
        EndIn(Offers.Saves[0], seconds: 6);
        EndIn(Offers.Saves[1], seconds: 3);
        UIButtonTrialGunSale button = device.Show(new UIButtonTrialGunSale(Offers));

        device.Press("ButtonGunOffer");
        UIHotSaleGunTrialPanel list = Assert.IsType<UIHotSaleGunTrialPanel>(PanelManager.Instance!.Top);
        Assert.Equal(["OfferShuriken", "OfferKunai"], Cards());
        device.Host.Run(3);
        Assert.Equal(["OfferKunai"], Cards());
        device.Host.Run(3);
        Assert.Equal((true, false, 0), (Device.Shows("GunOffer/Empty"), button.IsActive, Offers.Saves.Count));

        // Sorting by X compares the order on the screen rather than the order in the tree, and
        // IsSeen leaves out hidden cards.
        IEnumerable<string> Cards() => list.FindAllBelow<UIHotSaleGunTrialItem>().Where(card => card.IsSeen).OrderBy(card => card.Position.X).Select(card => card.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_gives_the_gun_of_the_click_once(bool isGoneMeanwhile)
    {
        Offers.Activate(Kunai, ERarity.Legendary);
        UIHotSaleGunTrialDetailPanel detail = PanelManager.Open<UIHotSaleGunTrialDetailPanel>(panel => panel.Show(Offers.Saves[0]));
        // A second offer starts while the panel shows Kunai, so a purchase that took the newest
        // offer would hand out the wrong gun.
        Offers.Activate(Shuriken, ERarity.Legendary);
        device.Press("ButtonBuy");
        if (isGoneMeanwhile)
        {
            // The payment is already under way here. Index 0 is still Kunai, and after RemoveEnded
            // neither its save nor an open panel is left to tell which gun was bought.
            EndIn(Offers.Saves[0], seconds: 0);
            Offers.RemoveEnded();
            detail.Close();
        }

        device.Press("ButtonStoreGet");
        device.Host.Run(5);

        EquipmentSave gun = Assert.Single(DataManager.Save.Inventory.Saves, item => !item.IsEquipped);
        Assert.Equal(("Kunai", ERarity.Legendary, 0, 300), (gun.Id, gun.Rarity, gun.Level, device.Gems));
        Assert.Equal((Shuriken, false), (Assert.Single(Offers.Saves).WeaponId, detail.IsOpen));
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(0, false)]
    public void The_popup_appears_once_and_never_for_an_ended_offer(int secondsLeft, bool isShown)
    {
        Offers.Activate(Kunai, ERarity.Epic);
        EndIn(Offers.Saves[0], secondsLeft);

        // The task is kept, not awaited, because the popup has to be inspected and closed before
        // completion is checked. With 0 seconds left no popup opens, yet the pending sale must be
        // cleared to -1 just the same.
        Task popup = NotifyQueueService.FireNow(new NotifyQueueCheckShowGunTrialSale(Offers));
        Assert.Equal(isShown, PanelManager.Instance!.Top is UIHotSaleGunTrialDetailPanel);
        PanelManager.Instance.Top?.Close();
        device.Host.Run(2);

        Assert.Equal((true, false, -1), (popup.IsCompletedSuccessfully, Offers.CanShowGunSale, Offers.WeaponShowSale));
    }

    private void EndIn(HotSaleGunTrialSave offer, int seconds)
    {
        // Zero seconds sets the end to the current moment, which the tests expect to count as
        // ended.
        offer.TimeEnd = UtcClock.Now.AddSeconds(seconds);
        Offers.Save();
    }
}
