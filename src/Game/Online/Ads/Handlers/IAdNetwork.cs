namespace Game.Online;

/// <summary>A provider of rewarded ads. A failure is the exception of the returned task.</summary>
public interface IAdNetwork
{
    /// <summary>The short name under which its revenue is reported.</summary>
    string Platform { get; }

    Task Initialize(string sdkKey, string userId);

    /// <summary>Completes when an ad of the unit is ready.</summary>
    Task LoadRewardedAd(string adUnit);

    bool IsRewardedAdReady(string adUnit);

    /// <summary>Completes when the ad is on the screen. The listener is told the rest, on the frame.</summary>
    Task ShowRewardedAd(string adUnit, string? placement, IRewardedAdListener listener);
}
