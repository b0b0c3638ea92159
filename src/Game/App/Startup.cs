using System.Globalization;
using Game.Core;
using Game.Online;

namespace Game.App;

/// <summary>Everything that the game consists of, in the order in which it joins. A feature adds its lines here.</summary>
public static class Startup
{
    /// <summary>Builds the whole game on a new host: with devices for the program, silent and in memory for tests.</summary>
    public static Host Start(HostOptions? options = null)
    {
        CultureInfo.CurrentCulture = Formats.Culture;

        Host host = new(options);
        AddCore(host);
        AddOnline(host);
        AddTemplates(host.Templates);
        AddServices(host.Add<Architecture>());
        return host;
    }

    /// <summary>What everything else uses.</summary>
    private static void AddCore(Host host)
    {
        Layers.Register(Physics.World);
        host.Add<Localization>();
        Screens.Current.Translate = LocalizeText.GetLocalize;

        AssetCatalogue assets = host.Add<AssetCatalogue>();
        assets.Add<Sprite>(address => Sprites.Has(address) ? Sprites.Get(address) : null);
        assets.Add(Sounds.Find);
        assets.Add(address => address == SoundData.ADDRESS ? new SoundData() : null);
    }

    /// <summary>The world outside. All of it is local unless a setting names an address.</summary>
    private static void AddOnline(Host host)
    {
        ResourcesLoader settings = ResourcesLoader.Instance;
        host.Add(settings.LoadResource<WebSettings>(nameof(WebSettings)) ?? new WebSettings());
        host.Add(settings.LoadResource<ConnectivitySettings>(nameof(ConnectivitySettings)) ?? new ConnectivitySettings());
        host.Add<IPing>(new Ping());
        host.Add<IInternetChecker>(host.Create<InternetChecker>());
    }

    /// <summary>Each room and feature names its templates in a <c>Register(Templates)</c> of its own.</summary>
    private static void AddTemplates(Templates templates)
    {
        Figures.Register(templates);
        BattleEffects.Register(templates);
    }

    /// <summary>Services are initialised in this order; each may use those above it.</summary>
    private static void AddServices(Architecture services)
    {
        services.Register<EventMgr>();
        services.Register<ShortTermMemoryService>();
        services.Register<NotifiQueueService>();
        services.Register<ShakerSettings>();
        services.Register<AutomaticInternetCheckerService>();

        Messenger.Broadcast(EventKey.LoadedSaveData);
    }
}
