using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>
/// The controller of every mode that is played room by room. This part sets the battle up; <c>PlayStage</c> in the next
/// file is the course of a stage. A mode supplies the road (<see cref="LoadMap"/>), what precedes a stage
/// (<see cref="OnStartBattle"/>), what a stage pays (<see cref="OnCollectRewardEndStage"/>) and the end (<see cref="EndGame"/>).
/// </summary>
public abstract partial class BaseGameplayController : GameController
{
    private Character? player;
    private Character? drone;
    private DungeonSave? dungeonSave;
    private DungeonEntity? stages;

    public required GameModeData GameModeData { get; init; }

    public int Dungeon { get; protected set; }

    /// <summary>The index of the current stage in the run's stage list.</summary>
    public int Stage { get; protected set; }

    /// <summary>The hero's equipment in this battle.</summary>
    public IEquipmentHandler? EquipmentHandler { get; protected set; }

    public Character? Drone => drone;

    /// <summary>The hero in the battle: the player's own, or one on trial.</summary>
    public EHero Hero => HeroGameplayModel?.Hero ?? EHero.None;

    protected Character Player => player ?? throw new InvalidOperationException("The battle has no hero yet.");

    protected DungeonSessionSave Session { get; private set; } = new(BaseDatasave.NotSave);

    protected HeroGameplayDataModel? HeroGameplayModel { get; set; }

    /// <summary>The run's stages, each with one room.</summary>
    protected DungeonEntity StageList => stages ?? throw new InvalidOperationException("The battle has no stages yet.");

    /// <summary>The current resource event, in the mode that has them.</summary>
    protected virtual EDungeonEvent EventType => EDungeonEvent.None;

    protected LevelBuilderBase LevelBuilder => field ??= Get<LevelBuilderBase>();

    protected EnemySpawnHandler SpawnHandler => field ??= Get<EnemySpawnHandler>();

    private Feedback StartFeedback => field ??= Get<Feedback>();

    /// <summary>The template of a mode: its controller with all components that a battle needs.</summary>
    public static SceneObject Create(BaseGameplayController controller, EnemySpawnHandler? spawner = null) => new()
    {
        Components = [controller, .. Rooms.CreateParts(spawner), new BossSpawnListener(), new BossChestDropListener(controller)],
    };

    public override ActorBase? GetMainActor() => player;

    public override void SetMainActor(ActorBase actor) => player = (Character)actor;

    public override ActorBase? GetDroneActor() => drone;

    public override DungeonSessionSave GetSession() => Session;

    public override DungeonSave? GetDungeonSave() => dungeonSave;

    public override DungeonEntity? GetDungeonEntity() => stages;

    public override LevelBuilderBase GetLevelBuilder() => LevelBuilder;

    public override IEnemySpawner GetEnemySpawnHandler() => SpawnHandler;

    public Color GetWorldColor() => GameModeData.GetWorldColor(Dungeon);

    public override Task SetPlaySession(DungeonSessionSave save)
    {
        Session = save;
        return Task.CompletedTask;
    }

    /// <summary>Completes when the first room is built. The stage continues on its own.</summary>
    public override async Task Initialize()
    {
        if (PanelManager.Instance == null)
            Scenes.Current.Add(PanelManager.CreateCanvas());
        hud = PanelManager.Create<GameUIPanel>();

        LoadMap();
        ListenToBattle();
        await RequestAssets();
        player = PreparePlayer();
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)player, false, -1);
        GiveBackCardsOfStage();
        await LoadLastSave();
        await PrepareLevel(room: -1);
        Run(PlayStage());

        DataManager.Save.General.PlaySession++;
        DataManager.Save.General.Save();
    }

    public override void Destroy()
    {
        GameObjectSpawner.Destroy(everything: true);
        SoundController.Instance?.StopMusic();
        LevelBuilder.Destroy();
        SpawnHandler.Destroy();
        base.Destroy();
    }

    /// <summary>Builds the run's stage list, usually through <see cref="SetGameplayData"/>.</summary>
    protected abstract void LoadMap();

    /// <summary>Starts or resumes the run and chooses its rooms, unless the run already has them.</summary>
    protected void SetGameplayData(GameplayData gameplay)
    {
        (Session, dungeonSave) = (gameplay.Session, gameplay.DungeonSave);
        Dungeon = Session.CurrentDungeon;
        Session.JoinDungeon(Dungeon);
        stages = RoomRoad.Build(gameplay.Dungeon, Session);
        Stage = Math.Clamp(Session.CurrentStage, 0, stages.Stages.Count - 1);
    }

    /// <summary>Chooses the hero for the battle.</summary>
    protected virtual Task RequestAssets()
    {
        HeroGameplayModel = HeroGameplayDataMemory.TakeForBattle();
        return Task.CompletedTask;
    }

    /// <summary>Restores the run's cards, then the health, because cards change the maximum.</summary>
    protected virtual Task LoadLastSave()
    {
        Player.BuffHandler.Restore(Session.BuffSession.Dungeon);
        HealthHandler health = Player.HealthHandler!;
        health.SetHealth(MathF.Max(Session.CurrentHpPercent * health.GetMaxHP(), 1));
        return Task.CompletedTask;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Host host = Host.Current;
        host.Quitting += TrackApplicationQuit;
        Undo(() => host.Quitting -= TrackApplicationQuit);
    }

    /// <summary>The hero stays hidden until the first room is built.</summary>
    private Character PreparePlayer()
    {
        HeroGameplayDataModel model = HeroGameplayModel!;
        Character hero = GameObjectSpawner.Get<Character>(HeroTemplates.AddressOf(model.Hero), EPool.Permanent);
        EquipmentHandler = HeroOutfitter.Prepare(hero, model);
        return hero;
    }

    /// <summary>Comes before any card is cast, because some of them change the gun for good.</summary>
    private void GiveBackCardsOfStage()
    {
        Session.AngelPicks.ForEach(Session.BuffSession.Dungeon.Unpick);
        Session.AngelPicks = [];
    }

    private void ListenToBattle()
    {
        Listen(EventKey.StageStart, OnGameStart);
        Listen(EventKey.GameClear, OnGameClear);
        Listen(EventKey.TriggerPortal, OnPortalTriggered);
        Listen(EventKey.PlayerTeleported, OnPlayerTeleported);
        Listen(EventKey.StageFinish, isBuffPortal => passedPortal = isBuffPortal);
        Listen(EventKey.CastBuffToMainPlayer, OnCastBuff);
        Listen(EventKey.DroneSpawn, OnDroneSpawn);
        Listen(EventKey.OnCastSkill, OnCastSkill);
    }

    /// <summary>The number of casts per run is limited, so it is saved and restored.</summary>
    private void OnDroneSpawn(Character spawned)
    {
        drone = spawned;
        if (drone.SkillEngine.GetSkill(0) is BaseSkill skill)
            skill.TotalCast = Session.DroneTotalCast;
        if (IsDonePrepareLevel)
            PlaceDrone();
    }

    private void OnCastSkill(ActorBase caster, int index, int limit, int skillId)
    {
        if (caster != drone || skillId != 0)
            return;

        Session.DroneTotalCast++;
        Session.Save();
    }

    private void PlaceDrone()
    {
        drone?.SetPosition(Player.GetMidPos());
        drone?.SetActive(true);
    }
}
