/*
 * Runs the two steps of IReviewService in order and reduces their answers to a bool. Request
 * covers the screen, pauses, asks for the info and hands it to LaunchReview. RatingPrompt logs its
 * finish event only on true.
 */
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Asks the store for a review behind the waiting overlay.</summary>
public sealed class ReviewHandler(IReviewService service) : Service
{
    private const float SecondsBeforeRequest = 1;
    /// <summary>
    /// Limits each of the two service calls on its own, not their sum.
    /// </summary>
    private const float Timeout = 15;

    /// <summary>Whether the review was launched. It never throws.</summary>
    public async Task<bool> Request()
    {
        WaitingPanel.Show();
        await Wait(SecondsBeforeRequest);

        bool isLaunched = false;
        try
        {
            (EReviewError error, ReviewInfo? info) = await Await(service.RequestReviewFlow(), Timeout);
            Logger.Log($"REQUEST {error}");
            // StorePageReview pairs NoError with a null info for a nonsense answer, so both are
            // checked before launching.
            isLaunched = error == EReviewError.NoError && info != null && await LaunchReview(info);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Review] not launched: {error.Message}");
        }

        WaitingPanel.Hide();
        return isLaunched;
    }

    private async Task<bool> LaunchReview(ReviewInfo info)
    {
        EReviewError error = await Await(service.LaunchReviewFlow(info), Timeout);
        Logger.Log($"LaunchReview {error}");
        return error == EReviewError.NoError;
    }
}
