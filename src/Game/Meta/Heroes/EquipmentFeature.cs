using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The loadout, enhancing and reversing items, and merging them.</summary>
public sealed class EquipmentFeature : Feature
{
    public override void AddServices(Architecture services)
    {
        services.Register<LoadoutService>();
        services.Register<BlacksmithService>();
        services.Register<MergeService>();
    }

    public override void Connect(Host host)
    {
        HomeButtons buttons = host.Get<HomeButtons>();
        buttons.Add(EHomePlace.BottomLeft, 20, UIButtonLoadout.Create);
        buttons.Add(EHomePlace.BottomLeft, 30, static () => new UIButtonEvolve());
    }
}
