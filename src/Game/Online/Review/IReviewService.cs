/*
 * Obtains a ReviewInfo first, possibly null even with NoError, then launches the review with it.
 */
namespace Game.Online;

/// <summary>A store's in-app review.</summary>
public interface IReviewService
{
    Task<(EReviewError Error, ReviewInfo? Info)> RequestReviewFlow();

    Task<EReviewError> LaunchReviewFlow(ReviewInfo info);
}
