using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class PiggyBankTests : IDisposable
{
    private readonly Device device = new();

    private PiggyBankServices Piggy => device.Host.Get<PiggyBankServices>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void Three_claims_move_on_for_the_next_target_and_the_last_tier_starts_over_empty()
    {
        Rewards.Grant(LootParams.Of(EResource.PigCoin, 500));
        foreach ((int tier, double coins) in new[] { (1, 380), (2, 240), (2, 0) })
        {
            Assert.NotEmpty(Piggy.ClaimFree());
            Assert.Empty(Piggy.ClaimFree());
            Assert.NotEmpty(Piggy.ClaimAd(Piggy.Round));
            Assert.Empty(Piggy.ClaimAd(Piggy.Round));
            Piggy.ClaimPurchase(Piggy.Round);
            Assert.Equal((tier, coins, false), (Piggy.Tier!.Id, Piggy.Coins, Piggy.IsClaimCurrent(EPiggyBank.FREE)));
        }

        Assert.Equal(3 * (30 + 40 + 50) + 600 + 900 + 1500, device.Gems);
    }

    [Theory]
    [InlineData(1, "PiggyBank/Full")]
    [InlineData(2, "PiggyBank/FullBiggest")]
    public void A_full_pig_promises_a_bigger_one_only_if_there_is_one(int tier, string hint)
    {
        device.Host.Get<PiggyBanksSave>().Activate(tier, TimeSpan.FromDays(1));
        Rewards.Grant(LootParams.Of(EResource.PigCoin, 500));
        PanelManager.Open<UIPiggyBankPanel>();
        device.Host.Run(1);

        Assert.True(Device.Shows(hint));
    }

    [Fact]
    public void A_purchase_answered_after_time_ran_out_pays_and_leaves_the_new_round_open()
    {
        Rewards.Grant(LootParams.Of(EResource.PigCoin, 100));
        PanelManager.Open<UIPiggyBankPanel>();
        device.Press("ButtonBuy");
        device.Skip(TimeSpan.FromDays(3));
        device.Press("ButtonStoreGet");
        device.Host.Run(3);

        Assert.Equal((600, 0, 0, false), (device.Gems, Piggy.Coins, Piggy.Tier!.Id, Piggy.IsClaimCurrent(EPiggyBank.PURCHASE)));
    }

    [Fact]
    public void The_screen_pays_only_a_full_pig_of_the_current_tier()
    {
        Rewards.Grant(LootParams.Of(EResource.PigCoin, 99));
        PanelManager.Open<UIPiggyBankPanel>();
        device.Host.Run(1);
        Home.GameDriver.Find("ButtonFree")!.Click();
        Assert.IsType<UINoticePanel>(PanelManager.Instance!.Top).Close();

        Rewards.Grant(LootParams.Of(EResource.PigCoin, 1));
        device.Press("ButtonNext");
        Assert.Null(Home.GameDriver.Find("ButtonFree"));
        device.Press("ButtonPrevious");
        device.Press("ButtonFree");
        device.Press("ButtonContinue");
        device.Buy();
        Assert.Equal((630, true, true), (device.Gems, Piggy.IsClaimCurrent(EPiggyBank.PURCHASE), Piggy.CanClaim));
    }
}
