namespace Game.Online;

/// <summary>For tests only: every request succeeds at once, and nothing is shown.</summary>
public sealed class MockAdController : IAdHandler
{
    public event Action<EAdFormat>? OnAdAvailable { add { } remove { } }

    public event Action<EAdFormat>? OnAdShow { add { } remove { } }

    /// <summary>Lets the controller ask for interstitials and open ads, which it does only when one is loaded.</summary>
    public bool HasAds { get; init; }

    public bool IsInterstitialLoaded => HasAds;

    public bool IsOpenAdAvailable => HasAds;

    public void ShowRewardedAd(string? placement, Action<bool> onRewarded) => onRewarded(true);

    public void ShowInterstitial(Action<bool> onShow, Action onClose)
    {
        onShow(true);
        onClose();
    }

    public void ShowOpenAd(Action<bool> onShow) => onShow(true);
}
