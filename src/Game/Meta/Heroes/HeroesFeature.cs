using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The hero roster, skins, trials and the offers that follow a gun trial.</summary>
public sealed class HeroesFeature : Feature
{
    public override void AddServices(Architecture services) => services.Register<HeroService>();
}
