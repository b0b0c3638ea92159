using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Trials of heroes and guns. The points that offer them in a battle belong to the campaign.</summary>
public sealed class TrialsFeature : Feature
{
    public override void AddSaves(DatasaveManager saves) => saves.Add<GunTrialSaves>();

    public override void AddServices(Architecture services) => services.Register<TrialService>();

    public override void Connect(Host host)
    {
        DataFeatures features = host.Get<DataFeatures>();
        features.RecommendedGun = host.Get<GunTrialSaves>().GetRecommendGun;
        features.EndTrial = host.Get<TrialService>().End;
    }
}
