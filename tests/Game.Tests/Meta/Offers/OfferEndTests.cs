/*
 * Sets each kind of timed offer against a payment that outlasts it. Open prepares the offers and
 * shows one screen, then the test starts to buy, jumps past the end and lets the store finish.
 * Delivery is counted by IAP_Count, which does not depend on what was sold.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class OfferEndTests : IDisposable
{
    private const int Kunai = 25;

    private readonly Device device = new();

    public void Dispose() => device.Dispose();

    /// <summary>Every screen that sells something until a date. Only guns are still sold to a player who has the offer open.</summary>
    [Theory]
    [InlineData("pass", false)]
    [InlineData("wheel", false)]
    [InlineData("flash sale", false)]
    [InlineData("hero", false)]
    [InlineData("gun", true)]
    public void An_offer_closes_at_its_end_and_a_payment_that_has_begun_is_delivered(string offer, bool staysOpen)
    {
        Panel screen = Open(offer);
        device.Press("ButtonBuy");
        // Sixty days lie past the end of each offer tested here. After this jump only the gun
        // screen may still be open; once delivered, it has to close as well.
        device.Skip(TimeSpan.FromDays(60));
        Assert.Equal(staysOpen, screen.IsOpen);

        device.Press("ButtonStoreGet");
        device.Host.Run(3);
        Assert.Equal((1, false), (DataManager.Save.User.IAP_Count, screen.IsOpen));
    }

    private Panel Open(string offer)
    {
        DataManager.Save.ButtonFeature.Unlock(EFeature.BattlePass);
        DataManager.Save.ButtonFeature.Unlock(EFeature.LuckyWheel);
        device.Host.Get<BattlePassService>().AddExp(600);
        device.Host.Get<HotSaleHeroSaves>().Activate(EHero.NinjaHero);
        HotSaleGunTrialSaves guns = device.Host.Get<HotSaleGunTrialSaves>();
        guns.Activate(Kunai, ERarity.Epic);
        // Offers are activated before this point because the hero and gun panels show an existing
        // sale. A name without its own arm opens the gun panel, so a new case needs an arm here.
        return offer switch
        {
            "pass" => PanelManager.Open<UIGettingsBattlePassPanel>(),
            "wheel" => PanelManager.Open<UILuckyWheelShopBundlePanel>(),
            "flash sale" => PanelManager.Open<UIFlashSalePanel>(static panel => panel.Show(EFlashSale.Gem)),
            "hero" => PanelManager.Open<UIHotSaleHeroDetailPanel>(static panel => panel.Show(EHero.NinjaHero)),
            _ => PanelManager.Open<UIHotSaleGunTrialDetailPanel>(panel => panel.Show(guns.Saves[0])),
        };
    }
}
