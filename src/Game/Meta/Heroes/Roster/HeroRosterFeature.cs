using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Picking, unlocking and upgrading heroes.</summary>
public sealed class HeroRosterFeature : Feature
{
    public override void AddServices(Architecture services) => services.Register<HeroService>();
}
