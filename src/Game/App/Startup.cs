using System.Globalization;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Online;
using Game.UI;
using Game.Visuals;

namespace Game.App;

/// <summary>Everything that the game consists of, in the order in which it joins. A feature adds its lines here.</summary>
public static class Startup
{
    /// <summary>Builds the whole game on a new host, silent and in memory unless the options say otherwise.</summary>
    public static Host Start(HostOptions? options = null)
    {
        Host host = new(options);
        AddFirstScene();
        AddGame(host);
        return host;
    }

    /// <summary>The scene of the emblem stands alone, so that a window can show it while the rest is built.</summary>
    public static void AddFirstScene() => Scenes.Add(SceneKey.FIRST, static root => root.Add(InitLoader.Create()));

    /// <summary>Builds everything else.</summary>
    public static void AddGame(Host host)
    {
        CultureInfo.CurrentCulture = Formats.Culture;

        AddCore(host);
        AddData(host);
        AddOnline(host);
        AddTemplates(host.Templates);

        Architecture services = host.Add<Architecture>();
        AddSaves(host, host.Add<DatasaveManager>());
        services.Started += DataManager.Save.FixData;
        AddServices(services);
        GameScenes.Register();
    }

    /// <summary>Begins to read the tables on another core, while the rest starts.</summary>
    public static void ReadAhead() => Task.Run(static () => DatabaseManager.Shared(AddTables, seed: null));

    /// <summary>Tables are read in this order; each may look up those above it.</summary>
    public static void AddTables(DatabaseManager tables)
    {
        tables.Add<GeneralConfigTable>();
        tables.Add<IapConfigTable>();
        tables.Add<HeroTable>();
        tables.Add<EnemyTable>();
        tables.Add<HeroLevelUpgradeTable>();
        tables.Add<HeroStarUpgradeTable>();
        tables.Add<EquipmentTable>();
        tables.Add<EquipmentRarityTable>();
        tables.Add<BuffTable>();
        tables.Add<ExpRequireTable>();
        tables.Add<WeaponTable>();
        tables.Add<BlackSmithUpgradeTable>();
        tables.Add<AffixEquipmentTable>();
        tables.Add<RoomTable>();
        tables.Add<DungeonStageTable>();
        tables.Add<DungeonTable>();
        tables.Add<OfferDungeonTable>();
        tables.Add<DungeonEventConfigTable>();
        tables.Add<DungeonWorldTable>();
        tables.Add<ShopResourceTable>();
        tables.Add<EnemySkinTable>();
        tables.Add<BotTable>();
        tables.Add<DungeonEventGoldTable>();
        tables.Add<DungeonEventScrollTable>();
        tables.Add<DungeonEventStoneTable>();
        tables.Add<DungeonRoomRewardTable>();
        tables.Add<DroneConfigTable>();
        tables.Add<DungeonStatMulTable>();
    }

    /// <summary>The sections of the player's save, in the order in which they are loaded, repaired and rolled over.</summary>
    public static void AddSaves(Host host, DatasaveManager saves)
    {
        saves.Add<UserSave>();
        saves.Add<GeneralSave>();
        saves.Add<InventorySave>();
        saves.Add<ResourcesSave>();
        saves.Add<DungeonSave>();
        saves.Add<TryHeroSaves>();
        saves.Add<DungeonSessionSave>();
        saves.Add<DungeonEventSessionSave>();
        saves.Add<DungeonWorldSaves>();
        saves.Add<ButtonFeatureSave>();
        saves.Add<TutorialsSave>();
        saves.Add<RemoteConfigSave>();
        saves.Add<TowerSessionSave>();
        saves.Add<WaitingBoxesSave>();
        saves.LoadData();
        host.Get<DataFeatures>().IsTutorialOpen = () => saves.Tutorial.CanShowTutorial;
        host.Add<IPlayerSwitches>(saves.General);
    }

    /// <summary>What everything else uses.</summary>
    private static void AddCore(Host host)
    {
        Layers.Register(Physics.World);
        host.Add<Localization>();
        Screens.Current.Translate = LocalizeText.GetLocalize;
        PanelManager.Register(host);
        host.Add<HomeButtons>();
        host.Add<HomeFeatures>();
        host.Add<HomeQueues>();

        AssetCatalogue assets = host.Add<AssetCatalogue>();
        assets.Add<Sprite>(address => Sprites.Has(address) ? Sprites.Get(address) : null);
        assets.Add(Sounds.Find);
        assets.Add(address => address == SoundData.ADDRESS ? new SoundData() : null);
    }

    /// <summary>What the game is made of; the player's own data follows with the services.</summary>
    private static void AddData(Host host)
    {
        host.Add(host.Storage);
        DatabaseManager.Shared(AddTables, host.Options.Seed).Join(host);
        host.Add<DataFeatures>().Player = host.Add<PlayerContext>();
        host.Add<DataliveManager>();
    }

    /// <summary>The world outside. All of it is local unless a setting names an address.</summary>
    private static void AddOnline(Host host)
    {
        ResourcesLoader settings = ResourcesLoader.Instance;
        host.Add(settings.LoadResource<WebSettings>(nameof(WebSettings)) ?? new WebSettings());
        host.Add(settings.LoadResource<ConnectivitySettings>(nameof(ConnectivitySettings)) ?? new ConnectivitySettings());
        host.Add(new HttpClient());
        host.Add<ApiManager>();
        host.Add<WebhookLog>();
        host.Add<IPing>(new Ping());
        host.Add<IInternetChecker>(host.Create<InternetChecker>());

        host.Add<SimulatedFailures>();
        host.Add<IAnalyticsStore>(host.Create<AnalyticsFile>());
        host.Add<ICloudCheck>(host.Create<LocalCloudCheck>());
        host.Add<IAccountService>(host.Create<LocalAccounts>());
        host.Add<ICloudConfig>(host.Create<FileCloudConfig>());
        host.Add<AbGameFeatureUnlock>();
        host.Add<ConfigDataHandler>();
        host.Add(settings.LoadResource<TimeSettings>(nameof(TimeSettings)) ?? new TimeSettings());
        host.Add(settings.LoadResource<StoreSettings>(nameof(StoreSettings)) ?? new StoreSettings());
        host.Add<OpenStorePage>();
    }

    /// <summary>Each room and feature names its templates in a <c>Register(Templates)</c> of its own.</summary>
    private static void AddTemplates(Templates templates)
    {
        Figures.Register(templates);
        UIHelper.Register(templates);
        BattleEffects.Register(templates);
        HeroTemplates.Register(templates);
        BattleGameController.Register(templates);
        GunBullets.Register(templates);
        GunViews.Register(templates);
        PassiveTemplates.Register(templates);
        Statuses.Register(templates);
    }

    /// <summary>Services are initialised in this order; each may use those above it.</summary>
    private static void AddServices(Architecture services)
    {
        services.Register<TimeSynchronize>();
        services.Register<EventMgr>();
        services.Register<ShortTermMemoryService>();
        services.Register<NotifyQueueService>();
        services.Register<ShakerSettings>();
        services.Register<EnergyService>();
        services.Register<LevelStarter>();
        services.Register<AutomaticInternetCheckerService>();
        services.Register<CloudStartup>();
        services.Register<AnalyticsController>();
        services.Register<AttributionHandler>();
        services.Register<AdRevenueTracker>();
        services.Register<Authentication>();
        services.Register<RemoteConfigHandler>();

        DataManager.Save.OnLoaded();
        Messenger.Broadcast(EventKey.LoadedSaveData);
    }
}
