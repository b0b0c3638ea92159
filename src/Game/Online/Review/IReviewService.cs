namespace Game.Online;

/// <summary>A store's in-app review.</summary>
public interface IReviewService
{
    Task<(EReviewError Error, ReviewInfo? Info)> RequestReviewFlow();

    Task<EReviewError> LaunchReviewFlow(ReviewInfo info);
}

/// <summary>The store's permission for one review.</summary>
public sealed record ReviewInfo;

/// <summary>The answer of a review service.</summary>
public enum EReviewError
{
    NoError,

    /// <summary>The game is in no store.</summary>
    StoreNotFound,
}
