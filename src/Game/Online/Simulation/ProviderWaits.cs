using Game.UI;

namespace Game.Online;

/// <summary>Time limits for providers that ask the player in a window of their own.</summary>
internal static class ProviderWaits
{
    /// <summary>
    /// Waits for an answer, and returns false after so many seconds of silence. The time that the player spends in the
    /// provider's dialog or in another program does not count.
    /// </summary>
    public static async Task<bool> UntilAnswered(this Owner owner, Func<bool> isAnswered, float silenceTimeout)
    {
        float silence = 0;
        while (!isAnswered() && silence < silenceTimeout)
        {
            await owner.NextFrame();
            silence = WaitingPanel.IsCovered || Host.Current.IsPaused ? 0 : silence + RealTime.Delta;
        }

        return isAnswered();
    }
}
