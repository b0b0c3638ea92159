/*
 * Decides when interstitials and open ads may play, and passes loads, banners and native ads on to
 * the handlers. A Show method for a full-screen ad checks its conditions, then runs an async
 * sequence that puts up the WaitingPanel, asks the handlers through TryEachHandler and waits for a
 * report, at most ShowTimeout. Interstitials share IsBusy with rewarded ads, so neither starts
 * during the other, and an open ad does not start during either.
 */
using Game.UI;

namespace Game.Online;

/// <summary>Interstitials, open ads, banners and native ads. The game's own handler supplies none of them.</summary>
public sealed partial class AdController
{
    private const string INTERSTITIAL_COUNT = "InterstitialCount";
    private const float InterstitialDelay = 0.3f;
    private const float OpenAdDelay = 0.5f;
    private const float OpenAdOverlayDelay = 0.25f;

    /// <summary>
    /// Set when an attempt starts, before its outcome is known, so an interstitial that fails to
    /// show uses up the cooldown as well.
    /// </summary>
    private double lastTimeShowInterstitialAd;
    private double lastTimeShowOpenAd;

    /// <summary>The native ads were loaded again.</summary>
    public event Action? OnNativeAdRefresh;

    public bool IsBannerLoaded => Handlers.Exists(static handler => handler.IsBannerLoaded);

    public bool IsOpenAdAvailable => Handlers.Exists(static handler => handler.IsOpenAdAvailable);

    public bool IsNativeAdAvailable => Handlers.Exists(static handler => handler.IsNativeAdLoaded);

    /// <summary>The callback is called exactly once: when the ad has gone, or at once when none is due or loaded.</summary>
    public void ShowInterstitial(Action? onClosed)
    {
        // With a cooldown of 60 and the last start at 100, a call at 150 is not due and one at 160
        // is.
        bool isDue = CanShowAds && !IsBusy && Clock.Now - lastTimeShowInterstitialAd >= Setting(EAdConfigProperty.COOLDOWN);
        if (isDue && Handlers.Exists(static handler => handler.IsInterstitialLoaded))
            Run(PlayInterstitial(onClosed));
        else
            Listeners.Call(onClosed);
    }

    public void ShowOpenAd()
    {
        Logger.Log($"SHOW OPEN AD {Clock.Now:0.##} {lastTimeShowOpenAd:0.##}");
        if (CanShowAds && Setting(EAdConfigProperty.OPENAD_ENABLED) != 1 && !IsBusy && IsOpenAdAvailable)
            Run(PlayOpenAd());
    }

    public void LoadInterstitial()
    {
        if (CanShowAds)
            Handlers.ForEach(static handler => handler.LoadInterstitial());
    }

    public void LoadOpenAd() => Handlers.ForEach(static handler => handler.LoadOpenAd());

    public void LoadBanner()
    {
        if (IsAd)
            Handlers.ForEach(static handler => handler.LoadBanner());
    }

    public void ShowBanner()
    {
        if (CanShowAds)
            Handlers.ForEach(static handler => handler.ShowBanner());
    }

    /// <summary>
    /// Does not check CanShowAds, because RemoveAd calls it after clearing IsAd and the banner must
    /// still go.
    /// </summary>
    public void HideBanner() => Handlers.ForEach(static handler => handler.HideBanner());

    public void LoadNativeAd()
    {
        Logger.Log("LOAD NATIVE AD");
        Handlers.ForEach(static handler => handler.LoadNativeAd());
    }

    /// <summary>Null while none is loaded; a load is started then.</summary>
    public object? GetNativeAd()
    {
        // The first handler in list order that has an ad supplies it.
        if (Handlers.Find(static handler => handler.IsNativeAdLoaded) is { } loaded)
            return loaded.GetCurrentNativeAd();

        LoadNativeAd();
        return null;
    }

    public void ReloadAllNativeAdBanner()
    {
        Logger.Log("RELOAD NATIVE AD");
        LoadNativeAd();
        // Raised once the loads are requested, without waiting for them, so a listener may still
        // get null from GetNativeAd.
        Listeners.Call(OnNativeAdRefresh);
    }

    public void RemoveAd()
    {
        // Cleared first, so banners and interstitials are refused from here on.
        IsAd = false;
        HideBanner();
        ReloadAllNativeAdBanner();
    }

    private async Task PlayInterstitial(Action? onClosed)
    {
        // Set before the first await, so that requests made during the waits below are turned
        // away.
        IsBusy = true;
        lastTimeShowInterstitialAd = Clock.Now;
        using IDisposable pause = Pause.Hold();
        WaitingPanel.Show();
        await Wait(InterstitialDelay);

        analytics.LogStartInterstitialAd();
        bool isClosed = false;
        // If a handler throws, this is false and the wait is skipped. Otherwise the wait ends at
        // the first close report or at the timeout, and the steps below run in each of these
        // cases.
        if (TryEachHandler(handler => handler.ShowInterstitial(CountInterstitial, () => isClosed = true)))
            await Until(() => isClosed, ShowTimeout);

        WaitingPanel.Hide();
        // IsBusy is still true here: an interstitial requested inside the callback is not played,
        // and its own callback is called at once.
        Listeners.Call(onClosed);
        IsBusy = false;
        Logger.Log("INTER FINISH");
        LoadInterstitial();
    }

    private void CountInterstitial(bool isShown)
    {
        if (!isShown)
            return;

        CountOnDevice(INTERSTITIAL_COUNT);
        analytics.LogFinishInterstitialAd();
    }

    private async Task PlayOpenAd()
    {
        WaitingPanel.Show(backGroundAlpha: 1);
        await Wait(OpenAdDelay);

        bool? isShown = null;
        // The first report stands: if one handler says false and a later one true, the result
        // stays false.
        if (TryEachHandler(handler => handler.ShowOpenAd(result => isShown ??= result)))
            await Until(() => isShown != null, ShowTimeout);
        // Still null after a timeout or a throw without a report, which counts as not shown.
        if (isShown == true)
        {
            lastTimeShowOpenAd = Clock.Now;
            analytics.LogStartOpenAd();
        }

        await Wait(OpenAdOverlayDelay);
        WaitingPanel.Hide();
    }
}
