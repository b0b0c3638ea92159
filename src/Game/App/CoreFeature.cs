/*
 * Hands the host what the game's core and visuals need: dependencies first, then templates for
 * figures and battle effects, and services. The asset catalogue gets a separate lookup for
 * sprites, sounds and sound data, which turns an address into an asset.
 */
using Game.Core;
using Game.Data;
using Game.Online;
using Game.Visuals;

namespace Game.App;

/// <summary>
/// Registers Core and Visuals, which cannot use <see cref="Feature"/> themselves, and the clock that later services
/// need.
/// </summary>
internal sealed class CoreFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        Layers.Register(Physics.World);
        host.Add<Localization>();
        Screens.Current.Translate = LocalizeText.GetLocalize;

        AssetCatalogue assets = host.Add<AssetCatalogue>();
        // Has is asked first, so an unknown address gives null and never reaches Get.
        assets.Add<Sprite>(address => Sprites.Has(address) ? Sprites.Get(address) : null);
        assets.Add(Sounds.Find);
        // Each call with the matching address builds a new SoundData.
        assets.Add(address => address == SoundData.ADDRESS ? new SoundData() : null);
    }

    public override void AddTemplates(Templates templates)
    {
        Figures.Register(templates);
        BattleEffects.Register(templates);
    }

    public override void AddServices(Architecture services)
    {
        services.Register<TimeSynchronize>();
        services.Register<EventMgr>();
        services.Register<ShortTermMemoryService>();
        services.Register<NotifyQueueService>();
        services.Register<ShakerSettings>();
    }
}
