namespace Game.Online;

/// <summary>Stands in for an in-app review: it opens the game's store page, if there is one.</summary>
public sealed class StorePageReview(OpenStorePage store, SimulatedFailures failures) : IReviewService
{
    public async Task<(EReviewError Error, ReviewInfo? Info)> RequestReviewFlow()
    {
        bool isSound = await failures.Request(EService.Review);
        return store.HasStore ? (EReviewError.NoError, isSound ? new ReviewInfo() : null) : (EReviewError.StoreNotFound, null);
    }

    public Task<EReviewError> LaunchReviewFlow(ReviewInfo info)
    {
        store.OpenPage();
        return Task.FromResult(EReviewError.NoError);
    }
}
