using System.Globalization;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.Meta;
using Game.Modes;
using Game.Online;
using Game.UI;

namespace Game.App;

/// <summary>Builds the game from its features. A new feature needs one line in <see cref="Features"/>.</summary>
public static class Startup
{
    /// <summary>Ordered by layer. A feature may use what earlier ones have registered.</summary>
    private static readonly Feature[] Features =
    [
        new CoreFeature(),
        new SharedDataFeature(),
        new UIFeature(),

        // Online
        new OnlineFeature(),
        new AccountsFeature(),
        new AdsFeature(),
        new CloudSaveFeature(),
        new PurchasesFeature(),
        new ReviewFeature(),
        new MessagesFeature(),

        // Battle
        new BattleFeature(),
        new BuffFeature(),
        new HudFeature(),
        new DronesFeature(),
        new EnemiesFeature(),
        new World1Feature(),
        new World2Feature(),
        new World3Feature(),
        new World4Feature(),
        new World5Feature(),
        new World6Feature(),
        new World7Feature(),
        new World8Feature(),
        new World9Feature(),
        new World10Feature(),
        new World11Feature(),
        new TowerBossesFeature(),
        new GuildBossesFeature(),
        new MapsFeature(),
        new RoomObjectsFeature(),

        // Meta
        new EquipmentFeature(),
        new HeroRosterFeature(),
        new SkinsFeature(),
        new GunOffersFeature(),
        new TrialsFeature(),
        new ShopFeature(),
        new PacksFeature(),
        new ChestsFeature(),
        new BoxesFeature(),
        new CheckinFeature(),
        new FlashSalesFeature(),
        new WorldPacksFeature(),
        new LimitedBundlesFeature(),
        new HeroSaleFeature(),
        new SubscriptionsFeature(),
        new PiggyBankFeature(),
        new PlayGiftsFeature(),
        new SkillTreeFeature(),
        new TalentsFeature(),
        new TechnologyFeature(),
        new MineFeature(),
        new BattlePassFeature(),
        new LuckyWheelFeature(),
        new LoginWeekFeature(),
        new QuestsFeature(),
        new AchievementsFeature(),
        new WorldMilestonesFeature(),
        new RecommendationsFeature(),

        // Guilds
        new GuildEventsFeature(),
        new GuildDatabaseFeature(),
        new GuildFeature(),

        // Home
        new DeveloperFeature(),
        new HomeLessonsFeature(),

        // Modes
        new TutorialFeature(),
        new CampaignFeature(),
        new DungeonEventFeature(),
        new TowerHallFeature(),
        new GuildEventModeFeature(),
        new TowerFeature(),
        new DummyFeature(),
    ];

    private static readonly Lazy<bool> FiguresAdded = new(static () =>
    {
        ForEach(static feature => feature.AddFigures());
        return true;
    });

    /// <summary>
    /// Builds the whole game on a new host. By default it is silent, in memory and has <see cref="TutorialSwitch"/>
    /// off.
    /// </summary>
    public static Host Start(HostOptions? options = null, GuildSettings? guilds = null)
    {
        Host host = new(options);
        host.Add(guilds ?? new GuildSettings());
        AddFirstScene();
        AddGame(host);
        host.Get<TutorialSwitch>().IsOn = false;
        return host;
    }

    /// <summary>Separate, so that a window can show the emblem while the rest is built.</summary>
    public static void AddFirstScene() => Scenes.Add(SceneKey.FIRST, static root => root.Add(InitLoader.Create()));

    /// <summary>Builds everything else.</summary>
    public static void AddGame(Host host)
    {
        CultureInfo.CurrentCulture = Formats.Culture;

        host.Add(host.Storage);
        DatabaseManager.Shared(AddTables, host.Options.Seed).Join(host);
        AddFigures();
        ForEach(feature => feature.AddDependencies(host));
        ForEach(feature => feature.AddTemplates(host.Templates));

        Architecture services = host.Add<Architecture>();
        DatasaveManager saves = host.Add<DatasaveManager>();
        AddSaves(host, saves);
        services.Started += saves.FixData;
        ForEach(feature => feature.AddServices(services));
        ForEach(feature => feature.Connect(host));

        saves.OnLoaded();
        Messenger.Broadcast(EventKey.LoadedSaveData);
        GameScenes.Register();
    }

    /// <summary>Starts reading the tables on another thread.</summary>
    public static void ReadAhead() => Task.Run(static () => DatabaseManager.Shared(AddTables, seed: null));

    /// <summary>Adds the tables of all features without reading them.</summary>
    public static void AddTables(DatabaseManager tables) => ForEach(feature => feature.AddTables(tables));

    /// <summary>Adds the figures of all features. Only the first call in a process has an effect.</summary>
    public static void AddFigures() => _ = FiguresAdded.Value;

    /// <summary>Adds the save sections of all features and loads them.</summary>
    public static void AddSaves(Host host, DatasaveManager saves)
    {
        ForEach(feature => feature.AddSaves(saves));
        saves.LoadData();
        TutorialSwitch tutorial = host.Add(new TutorialSwitch());
        host.Get<DataFeatures>().IsTutorialOpen = () => tutorial.IsOn && saves.Tutorial.IsOpen;
        host.Add<IPlayerSwitches>(saves.General);
    }

    private static void ForEach(Action<Feature> step) => Array.ForEach(Features, step);
}
