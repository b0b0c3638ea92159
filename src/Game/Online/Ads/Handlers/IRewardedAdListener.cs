namespace Game.Online;

/// <summary>Hears what happens to one rewarded ad. Each ad has its own, so a late notification never reaches the next request.</summary>
public interface IRewardedAdListener
{
    void OnClicked();

    void OnRevenuePaid(AdInfo info);

    /// <summary>Comes before <see cref="OnHidden"/> when the ad was watched to its end.</summary>
    void OnRewardReceived();

    void OnHidden();
}
