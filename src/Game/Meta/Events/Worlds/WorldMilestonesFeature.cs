using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>A reward for each boss of the campaign, claimed once by hand.</summary>
public sealed class WorldMilestonesFeature : Feature
{
    public override void AddServices(Architecture services) => services.Register<DungeonWorldService>();
}
