using Game.UI;

namespace Game.Online;

/// <summary>The rules of each ad format, above the handlers that supply the ads. Features use <see cref="AdService"/>.</summary>
public sealed partial class AdController(ConfigDataHandler config, AnalyticsController analytics) : Owner
{
    /// <summary>Seconds of real time until an ad has to be on the screen.</summary>
    public const float LoadTimeout = 8;

    /// <summary>Seconds of real time until an ad that is on the screen has to be gone.</summary>
    public const float ShowTimeout = 60;

    private const string REWARD_COUNT = "RewardCount";
    private const float SecondsBetweenRewardedAds = 5;
    private const float AnswerDelay = 0.5f;

    private bool isInit;
    private double lastTimeShowRewardAd = double.NegativeInfinity;

    /// <summary>The outcome of every rewarded-ad request.</summary>
    public event Action<bool>? OnRewardEvent;

    /// <summary>The place of every rewarded ad that was watched to its end.</summary>
    public event Action<string>? OnLogPlacementAd;

    /// <summary>Relayed from the handlers: an ad of this format has been loaded.</summary>
    public event Action<EAdFormat>? OnAdAvailable;

    /// <summary>Relayed from the handlers: an ad of this format has come onto the screen.</summary>
    public event Action<EAdFormat>? OnAdShow;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The sources of ads, in the order in which they are asked. Add them before <see cref="Init"/>.</summary>
    public List<IAdHandler> Handlers { get; } = [];

    /// <summary>False once ads were removed. Rewarded ads are still shown on request.</summary>
    public bool IsAd { get; set; }

    /// <summary>A rewarded ad or an interstitial is under way.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>The ad settings skip all ads; rewarded ones pay out at once.</summary>
    public bool IsSkipping => Setting(EAdConfigProperty.SKIP_AD) == 1;

    private bool CanShowAds => IsAd && !IsSkipping;

    public void Init(bool isAd)
    {
        if (isInit)
            return;

        isInit = true;
        Logger.Log("AD INIT");
        IsAd = isAd;
        foreach (IAdHandler handler in Handlers)
        {
            handler.Init();
            handler.OnAdAvailable += format => Listeners.Call(OnAdAvailable, format);
            handler.OnAdShow += format => Listeners.Call(OnAdShow, format);
        }

        LoadOpenAd();
        LoadBanner();
        LoadInterstitial();
        LoadNativeAd();
        LoadRewardedAd();
    }

    public void LoadRewardedAd()
    {
        if (CanShowAds)
            Handlers.ForEach(static handler => handler.LoadRewardedAd());
    }

    /// <summary>Shows a rewarded ad, with the battle paused from the request to the answer.</summary>
    /// <param name="place">Names the feature for analytics.</param>
    /// <param name="onRewarded">Called exactly once, also when the caller's screen is gone: true if the reward was earned.</param>
    /// <param name="placement">Names the feature for the ad network.</param>
    /// <param name="canSkip">Pays out at once, without an ad.</param>
    public void ShowRewardedAd(string place, Action<bool>? onRewarded, string? placement, bool canSkip)
    {
        bool isFree = canSkip || IsSkipping;
        if (isFree || IsBusy || RealTime.Now - lastTimeShowRewardAd < SecondsBetweenRewardedAds)
        {
            Listeners.Call(onRewarded, isFree);
            Listeners.Call(OnRewardEvent, isFree);
            return;
        }

        Run(PlayRewardedAd(place, onRewarded, placement));
    }

    private int Setting(EAdConfigProperty property) => config.GetConfig().adConfig.GetProperty(property);

    private async Task PlayRewardedAd(string place, Action<bool>? onRewarded, string? placement)
    {
        IsBusy = true;
        lastTimeShowRewardAd = RealTime.Now;
        using IDisposable pause = Pause.Hold();
        WaitingPanel.Show();
        analytics.LogStartRewardAd(place);

        // Ad networks need much memory. The collector decides whether a collection is worth its time.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

        bool isRewarded = await AskHandlers(placement);
        Logger.Log($"AD REWARD :{isRewarded}");
        if (isRewarded)
        {
            CountOnDevice(REWARD_COUNT);
            Listeners.Call(OnLogPlacementAd, place);
        }

        await Wait(AnswerDelay);
        Listeners.Call(OnRewardEvent, isRewarded);
        Listeners.Call(onRewarded, isRewarded);
        IsBusy = false;
        WaitingPanel.Hide();
    }

    /// <summary>The first report of any handler counts; silence is a failure.</summary>
    private async Task<bool> AskHandlers(string? placement)
    {
        bool? result = null;
        bool isShown = false;
        void OnShow(EAdFormat format) => isShown |= format == EAdFormat.Rewarded;

        OnAdShow += OnShow;
        try
        {
            if (!TryEachHandler(handler => handler.ShowRewardedAd(placement, isRewarded => result ??= isRewarded)))
                return result ?? false;

            await Until(() => result != null || isShown, LoadTimeout);
            if (result == null && isShown)
                await Until(() => result != null, ShowTimeout);
            return result ?? false;
        }
        finally
        {
            OnAdShow -= OnShow;
        }
    }

    /// <summary>A handler that throws ends the walk; false then.</summary>
    private bool TryEachHandler(Action<IAdHandler> call)
    {
        try
        {
            Handlers.ForEach(call);
            return true;
        }
        catch (Exception error)
        {
            Logger.LogError(nameof(AdController), error);
            return false;
        }
    }

    private static void CountOnDevice(string counter) => Preferences.Set(counter, Preferences.Get(counter, 0) + 1);
}
