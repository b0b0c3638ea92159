using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Asks for a rating once per installation. Five stars lead on to the store's review.</summary>
public sealed class RatingPrompt(ReviewHandler review, AnalyticsController analytics) : Service
{
    private const string OfferedPreference = "Rate";

    /// <summary>Call it after a won campaign battle; only the first call opens the panel.</summary>
    public void Offer()
    {
        if (Preferences.Get(OfferedPreference, 0) != 0)
            return;

        Logger.Log("=> SHOW RATE ");
        analytics.LogEvent("RATE_SHOW");
        Preferences.Set(OfferedPreference, 1);

        RatePanel panel = PanelManager.Create<RatePanel>();
        panel.OnRated += stars => Run(Rate(stars));
        panel.SetUp();
    }

    private async Task Rate(int stars)
    {
        analytics.LogEvent($"RATE_STAR_{stars}");
        if (stars == RatePanel.Stars && await review.Request())
            analytics.LogEvent("RATE_FINISH");
    }
}
