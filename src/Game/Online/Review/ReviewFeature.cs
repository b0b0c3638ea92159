using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>The rating prompt, the store's review and the tracking consent.</summary>
public sealed class ReviewFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        host.Add<IReviewService>(host.Create<StorePageReview>());
        host.Add<AppTrackingListener>();
    }

    public override void AddServices(Architecture services)
    {
        services.Register<ReviewHandler>();
        services.Register<RatingPrompt>();
    }
}
