using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One offer after a battle, in turn and with a pause between two.</summary>
public sealed class RecommendationsFeature : Feature
{
    private const int CheatOrder = 120;

    public override void Connect(Host host)
    {
        host.Get<HomeFeatures>().RecommendedOffer = () => new NotifyQueueCheckShowRecommendOffer(host);
        host.Find<Cheats>()?.Add(CheatOrder, "RecommendOffer(DEV)", () => new NotifyQueueCheckShowRecommendOffer(host, isCheat: true).Notify());
    }
}
