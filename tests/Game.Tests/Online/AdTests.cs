using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Tests.Online;

public sealed class AdTests : IDisposable
{
    private readonly Device device = new();
    private readonly List<bool> answers = [];

    private AdService Ads => device.Host.Get<AdService>();

    public void Dispose() => device.Dispose();

    [Theory]
    [InlineData(EServiceBehaviour.On, true, 6.5)]
    [InlineData(EServiceBehaviour.Twice, true, 6.5)]
    [InlineData(EServiceBehaviour.Failing, false, 0.5)]
    [InlineData(EServiceBehaviour.Slow, false, 8.5)]
    [InlineData(EServiceBehaviour.Off, false, 8.5)]
    [InlineData(EServiceBehaviour.Nonsense, false, 60.5)]
    public void A_request_is_answered_once_and_pauses_the_battle_until_then(EServiceBehaviour network, bool isRewarded, double seconds)
    {
        int broadcasts = 0;
        Messenger.AddListener(EventKey.Action_WatchAds, () => broadcasts++);
        device.Failures[EService.Ads] = network;

        Ads.ShowRewardedAd("revive", answers.Add);
        device.Host.Run(seconds - 0.1);
        Assert.True(Pause.IsHeld && WaitingPanel.IsShown && answers.Count == 0);

        device.Host.Run(0.4);
        Assert.Equal([isRewarded], answers);
        device.Host.Run(15);
        int payouts = isRewarded ? 1 : 0;
        Assert.Equal((1, payouts, payouts, payouts), (answers.Count, broadcasts, DataManager.Save.User.IAA_Count, Preferences.Get("RewardCount", 0)));
        Assert.True(device.IsIdle);
    }

    [Fact]
    public void Escape_closes_the_ad_without_reward_and_leaves_the_screen_behind_it_open()
    {
        int rewards = 0;
        UIAdButton button = device.Show(new UIAdButton { Place = "revive", Rewarded = () => rewards++ });
        button.Click();
        button.Click();
        device.Host.Run(2);
        BackButton.Instance.Press();
        device.Host.Run(0.3);
        BackButton.Instance.Press();
        device.Host.Run(1);

        Assert.True(Device.Shows("Notice/Notice.NotAd") && button.IsBusy);
        device.Press("ButtonConfirm");
        Assert.Equal((0, false), (rewards, button.IsBusy));

        device.Host.Run(2);
        button.Click();
        button.FindAbove<Panel>()!.Close();
        device.Host.Run(7);
        Assert.Equal(1, rewards);
    }

    [Fact]
    public void Requests_during_an_ad_or_too_soon_are_refused_unless_they_are_free()
    {
        Ads.ShowRewardedAd("revive", answers.Add);
        Ads.ShowRewardedAd("revive", answers.Add);
        Assert.Equal([false], answers);

        device.Press("ButtonCloseAd");
        device.Host.Run(1);
        Ads.ShowRewardedAd("revive", answers.Add);
        DataManager.Features.IsFreeRewardAd = static () => true;
        Ads.ShowRewardedAd("revive", answers.Add);

        Assert.Equal([false, false, false, true], answers);
        Assert.Equal((1, 0), (DataManager.Save.User.IAA_Count, Preferences.Get("RewardCount", 0)));
    }

    [Fact]
    public void The_premium_pass_skips_only_the_buff_offer()
    {
        DataManager.Features.BattlePass = new PremiumPass();

        Assert.Equal((true, false), (Ads.IsFree("buff_offer"), Ads.IsFree("revive")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_callback_that_throws_is_logged_and_pays_once(bool isFree)
    {
        using Device forgiving = new(new HostOptions { FailsOnError = false });
        forgiving.Host.Get<AdService>().ShowRewardedAd("revive", _ => throw new InvalidOperationException(), canSkip: isFree);
        forgiving.Host.Run(8);

        Assert.IsType<InvalidOperationException>(forgiving.Host.Log.TakeError());
        Assert.Equal((1, true, false), (DataManager.Save.User.IAA_Count, forgiving.IsIdle, forgiving.Host.Get<AdController>().IsBusy));
    }

    [Fact]
    public void Interstitials_keep_their_cooldown_and_close_at_once_without_an_ad()
    {
        int closed = 0;
        Ads.ShowInterstitial(() => closed++);
        Ads.ShowInterstitialManualInApp(() => closed++);
        Assert.Equal(1, closed);

        device.Host.Get<ConfigDataHandler>().ApplyData("""{ "adConfig": { "configs": [{ "key": "COOLDOWN", "value": 10 }] } }""");
        device.Host.Get<AdController>().Handlers[0] = new MockAdController { HasAds = true };
        for (int second = 0; second < 25; second++)
        {
            Ads.ShowInterstitial(() => closed++);
            device.Host.Run(1);
        }

        Assert.Equal((26, 2, true), (closed, Preferences.Get("InterstitialCount", 0), device.IsIdle));
    }

    [Fact]
    public void Open_ads_require_their_remote_switch_and_are_removed_with_all_other_ads()
    {
        AdController controller = device.Host.Get<AdController>();
        controller.Handlers[0] = new MockAdController { HasAds = true };
        int refreshes = 0;
        controller.OnNativeAdRefresh += () => refreshes++;

        Ads.ShowOpenAdFirstTime();
        Assert.False(WaitingPanel.IsShown);
        controller.ShowOpenAd();
        Assert.True(WaitingPanel.IsShown);
        device.Host.Run(2);

        controller.RemoveAd();
        controller.ShowOpenAd();
        Assert.Equal((1, true, null), (refreshes, device.IsIdle, controller.GetNativeAd()));
    }

    private sealed class PremiumPass : IBattlePass
    {
        public bool IsPremium => true;

        public float GetExtraFragmentDrop => 0;

        public float GetExtraStoneDrop => 0;

        public void AddExp(long exp)
        {
        }
    }
}
