/*
 * Turns the network's tasks and notifications into a single yes or no for each request. Init reads
 * the key and the ad unit, so it has to come before any load or show. ShowRewardedAd starts Serve,
 * which lets LoadAndShow wait for an ad, show it and watch its ShownAd, then answers the caller
 * and loads the next ad. Two fields guard against overlap: loading holds the current load, and
 * isServing marks a request in progress.
 */
using Game.Data;

namespace Game.Online;

/// <summary>Serves rewarded ads from an <see cref="IAdNetwork"/>, one at a time, and keeps the next one loaded.</summary>
public sealed class MediationAdController(IAdNetwork network, ConfigDataHandler config, UserSave user, AdRevenueTracker revenue) : Owner, IAdHandler
{
    /// <summary>Longer than a request waits: an ad that arrives late serves the next request.</summary>
    private const float BackgroundTimeout = 30;

    private string sdkKey = "";
    private string rewardAdUnitID = "";
    private Task loading = Task.CompletedTask;
    private bool isServing;

    public event Action<EAdFormat>? OnAdAvailable;

    public event Action<EAdFormat>? OnAdShow;

    public override TimeKind Time => TimeKind.Real;

    public bool IsReady { get; private set; }

    public bool IsRewardAvailable => IsReady && network.IsRewardedAdReady(rewardAdUnitID);

    public void Init()
    {
        SDKIdConfig ids = config.GetConfig().sdkIdConfig;
        sdkKey = ids.GetID(EIDType.Mediation).GetValue();
        rewardAdUnitID = ids.GetID(EIDType.MediationRewarded).GetValue();
        Logger.Log($"[Ads] rewarded unit \"{rewardAdUnitID}\"");
        LoadRewardedAd();
    }

    public void LoadRewardedAd()
    {
        // One load runs at a time, and none while an ad is ready. Load catches its failures, so
        // its task completes and a later call can try again.
        if (loading.IsCompleted && !IsRewardAvailable)
            Run(loading = Load());
    }

    public void ShowRewardedAd(string? placement, Action<bool> onRewarded)
    {
        if (isServing)
            onRewarded(false);
        else
            Run(Serve(string.IsNullOrEmpty(placement) ? null : placement, onRewarded));
    }

    /// <summary>Initialises the network first, also when an earlier attempt has failed.</summary>
    private async Task Load()
    {
        try
        {
            if (!IsReady)
                await Await(network.Initialize(sdkKey, user.Id ?? ""), BackgroundTimeout);

            // Stays true when only the loading below fails, so the next attempt skips the
            // initialisation.
            IsReady = true;
            await Await(network.LoadRewardedAd(rewardAdUnitID), BackgroundTimeout);
            Listeners.Call(OnAdAvailable, EAdFormat.Rewarded);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Ads] no ad was loaded: {error.Message}");
        }
    }

    private async Task Serve(string? placement, Action<bool> onRewarded)
    {
        isServing = true;
        bool isRewarded = false;
        try
        {
            isRewarded = await LoadAndShow(placement);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Ads] the ad was not shown: {error.Message}");
        }

        // Cleared before the callback, so that a request made from inside it is not turned down as
        // overlapping.
        isServing = false;
        onRewarded(isRewarded);
        LoadRewardedAd();
    }

    private async Task<bool> LoadAndShow(string? placement)
    {
        // One time limit covers both loading and showing: if loading took 3 seconds, the network
        // has LoadTimeout minus 3 left to bring up the ad.
        double deadline = RealTime.Now + AdController.LoadTimeout;
        if (!IsRewardAvailable)
        {
            Logger.Log("Waiting for ad");
            LoadRewardedAd();
            // A load that fails also ends the wait, so the player gets the answer without sitting
            // out the whole timeout.
            await Until(() => IsRewardAvailable || loading.IsCompleted, AdController.LoadTimeout);
            if (!IsRewardAvailable)
                return false;
        }

        Logger.Log($"SHOW REWARD: {placement ?? "default"} {placement != null}");
        ShownAd ad = new(info => revenue.SendRevenueMediation(network.Platform, info));
        await Await(network.ShowRewardedAd(rewardAdUnitID, placement, ad), (float)(deadline - RealTime.Now));

        Listeners.Call(OnAdShow, EAdFormat.Rewarded);
        // Sounds are held until the ad is gone. A network that reports nothing more after showing
        // leads to no reward once ShowTimeout has passed.
        using (Sounds.Hold())
            await Until(() => ad.IsHidden, AdController.ShowTimeout);
        return ad.IsRewarded;
    }

    /// <summary>The state of the ad on the screen. Repeated notifications change nothing.</summary>
    private sealed class ShownAd(Action<AdInfo> reportRevenue) : IRewardedAdListener
    {
        private bool isPaid;

        public bool IsRewarded { get; private set; }

        public bool IsHidden { get; private set; }

        public void OnClicked() => Logger.Log("OnRewardedAdClickedEvent");

        public void OnRevenuePaid(AdInfo info)
        {
            if (!isPaid)
                reportRevenue(info);
            isPaid = true;
        }

        /// <summary>
        /// Counts only while the ad is open: reward then hidden gives true, hidden then reward
        /// gives false. A reward once earned is kept.
        /// </summary>
        public void OnRewardReceived() => IsRewarded |= !IsHidden;

        public void OnHidden() => IsHidden = true;
    }
}
