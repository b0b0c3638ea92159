using Game.UI;

namespace Game.Online;

/// <summary>
/// Stands in for an ad network: it plays clips of the game itself and earns nothing. With the failure
/// <see cref="EServiceBehaviour.Nonsense"/> it claims to show an ad and never reports again.
/// </summary>
public sealed class DemoAdNetwork(SimulatedFailures failures) : IAdNetwork
{
    /// <summary>Null while no ad is loaded. Choosing another failure expires the ad, so that the failure shows at once.</summary>
    private EServiceBehaviour? loadedWith;
    private int shownAds;

    public string Platform => "demo";

    /// <summary>The three clips take turns.</summary>
    public static DemoAdClip CreateClip(int number) => (number % 3) switch
    {
        0 => new HeroAdClip(),
        1 => new BossAdClip(),
        _ => new ChestAdClip(),
    };

    public Task Initialize(string sdkKey, string userId) => Task.CompletedTask;

    public async Task LoadRewardedAd(string adUnit)
    {
        await failures.Request(EService.Ads);
        loadedWith = failures[EService.Ads];
    }

    public bool IsRewardedAdReady(string adUnit) => loadedWith == failures[EService.Ads];

    public Task ShowRewardedAd(string adUnit, string? placement, IRewardedAdListener listener)
    {
        if (!IsRewardedAdReady(adUnit) || PanelManager.Instance == null)
            return Task.FromException(new InvalidOperationException("No ad can be shown now."));

        loadedWith = null;
        if (failures[EService.Ads] == EServiceBehaviour.Nonsense)
            return Task.CompletedTask;

        UIDemoAdPanel panel = PanelManager.Create<UIDemoAdPanel>();
        panel.WhenLeft(() => failures.Notify(EService.Ads, () =>
        {
            listener.OnRevenuePaid(new AdInfo(Revenue: 0, Platform, adUnit, "rewarded", placement ?? ""));
            if (panel.IsWatched)
                listener.OnRewardReceived();
            listener.OnHidden();
        }));
        panel.Show(CreateClip(shownAds++));
        return Task.CompletedTask;
    }
}
