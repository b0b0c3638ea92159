namespace Game.Online;

/// <summary>One source of ads. The defaults describe a source that has no ads of a format.</summary>
public interface IAdHandler
{
    /// <summary>An ad has been loaded.</summary>
    event Action<EAdFormat>? OnAdAvailable;

    /// <summary>An ad has come onto the screen.</summary>
    event Action<EAdFormat>? OnAdShow;

    bool IsReady => false;

    bool IsRewardAvailable => false;

    bool IsInterstitialLoaded => false;

    bool IsOpenAdAvailable => false;

    bool IsBannerLoaded => false;

    bool IsNativeAdLoaded => false;

    void Init() { }

    void LoadRewardedAd() { }

    /// <summary>Calls back exactly once: true when the reward was earned, false when the ad failed or was closed early.</summary>
    void ShowRewardedAd(string? placement, Action<bool> onRewarded);

    void LoadInterstitial() { }

    /// <summary>Reports whether the ad was shown, then once that it has gone.</summary>
    void ShowInterstitial(Action<bool> onShow, Action onClose)
    {
        onShow(false);
        onClose();
    }

    void LoadOpenAd() { }

    /// <summary>Reports whether the ad was shown.</summary>
    void ShowOpenAd(Action<bool> onShow) => onShow(false);

    void LoadBanner() { }

    void ShowBanner() { }

    void HideBanner() { }

    void LoadNativeAd() { }

    object? GetCurrentNativeAd() => null;
}
