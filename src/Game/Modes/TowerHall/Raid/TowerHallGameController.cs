using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>A raid: the player picks cards, then has a limited time to destroy the three buildings of a generated camp.</summary>
public sealed class TowerHallGameController(BuildingTable buildings, TowerHallMapSave home) : GameController
{
    public const string MapAddress = "Map/TowerHall/Map0";

    private const float SecondsBeforeResult = 3;
    private const float SecondsBeforeStart = 1;
    private const float SecondsOfGrace = 0.2f;

    private readonly ValueConfigSearch timeLimit = new("[TowerHall]TimePlayPvp", 180);

    /// <summary>What the buildings have together, for each world of the player.</summary>
    private readonly ValueConfigSearch campHealth = new("[TowerHall]CampHp", 60_000);
    private readonly MonoGroupNpcSpawnPoint groupNpc = new();
    private DungeonSessionSave sessionSave = new(BaseDatasave.NotSave);
    private DungeonEntity? towerHallMapEntity;
    private Character? player;
    private Character? drone;
    private GameUIPanel? hud;
    private int buffPickCount;
    private bool isFighting;

    public OpponentData Opponent { get; private set; } = null!;

    /// <summary>The remaining time of the fight. It is paused with the game.</summary>
    public float SecondsLeft { get; set; }

    /// <summary>Null until the raid has ended.</summary>
    public RaidOutcome? Outcome { get; private set; }

    private Character Player => player ?? throw new InvalidOperationException("The raid has no hero yet.");

    private TowerHallModeManager TowerHallManager => field ??= Get<TowerHallModeManager>();

    /// <summary>
    /// The strength of a camp goes by the player's own world, because the opponent may come from a much earlier one.
    /// </summary>
    private static int OwnDungeon => DataManager.Save.Dungeon.NextDungeon;

    private LevelBuilderBase LevelBuilder => field ??= Get<LevelBuilderBase>();

    private EnemySpawnHandler SpawnHandler => field ??= Get<EnemySpawnHandler>();

    public static SceneObject Create() => new()
    {
        Components = [Host.Current.Create<TowerHallGameController>(), new TowerHallModeManager { IsMine = false }, .. Rooms.CreateParts(new TowerHallEnemySpawnHandler())],
    };

    public override ActorBase? GetMainActor() => player;

    public override ActorBase? GetDroneActor() => drone;

    public override DungeonSessionSave GetSession() => sessionSave;

    public override DungeonEntity? GetDungeonEntity() => towerHallMapEntity;

    public override LevelBuilderBase GetLevelBuilder() => LevelBuilder;

    public override IEnemySpawner GetEnemySpawnHandler() => SpawnHandler;

    public override Task SetPlaySession(DungeonSessionSave save)
    {
        sessionSave = save;
        sessionSave.Mode = GameMode.TowerHall;
        return Task.CompletedTask;
    }

    public override void SetOpponent() => Opponent = OpponentData.CreateRandom();

    /// <summary>Completes when the camp is built. Card picks and fight then run in the background.</summary>
    public override async Task Initialize()
    {
        Scenes.Current.Add(PanelManager.CreateCanvas());
        hud = PanelManager.Create<GameUIPanel>();
        SecondsLeft = timeLimit.IntValue;

        Listen(EventKey.SelectBuff, () => Run(this.ChooseCard(EPickBuffType.Normal)));
        Listen(EventKey.PickBuffDone, _ => buffPickCount--);
        Listen(EventKey.StageStart, OnGameStart);
        Listen(EventKey.DroneSpawn, OnDroneSpawn);
        Listen(EventKey.DestroyBuilding, OnDestroyBuilding);

        HeroGameplayDataModel model = HeroGameplayDataMemory.TakeForBattle();
        player = GameObjectSpawner.Get<Character>(HeroTemplates.AddressOf(model.Hero), EPool.Permanent);
        HeroOutfitter.Prepare(player, model);
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)player, false, -1);

        await PrepareLevel(room: -1);
        Run(PickCardsAndStart());
    }

    public override Task PrepareLevel(int room)
    {
        Map map = LevelBuilder.SetUp(MapAddress);
        LevelBuilder.SetUpBackGround(map.CreateBackdrop(world: 1));
        TowerHallManager.SetMap(map.Get<TowerHallMap>(), Opponent.MapSave);
        MatchHealthToHero();
        Opponent.SetPosition(RaidCamp.PostsOf(map));
        towerHallMapEntity = SetupEntity();
        buffPickCount = Math.Max(towerHallMapEntity.GetBuffStage(0), 1);

        Rooms.PlaceHero(Player, map);
        SetStageReady(GameMode.TowerHall, 0, 0, EDungeonEvent.None);
        Messenger.Broadcast(EventKey.EnterRoom, map.RoomType);
        return Task.CompletedTask;
    }

    public override async Task StartBattle()
    {
        drone?.SetPosition(Player.GetMidPos());
        drone?.SetActive(true);
        drone?.StartBehaviours();
        Logger.Log("Drone Active");
        await Wait(SecondsBeforeStart);
        Messenger.Broadcast(EventKey.GameStart, 0, 0);
        await Wait(SecondsOfGrace);
        Player.IsVulnerable = !IsFinished;
    }

    /// <summary>Ends the raid after the last building was destroyed, the hero died or the time ran out. The loot is credited at once.</summary>
    public override async Task Lose()
    {
        if (IsFinished)
            return;

        StopBattle();
        RaidOutcome outcome = Outcome = new RaidOutcome(Opponent, sessionSave.GetLoots());
        await Wait(SecondsBeforeResult);
        SoundController.Instance?.StopMusic();
        PanelManager.Create<UITowerHallEndGamePanel>().Show(outcome);
    }

    /// <summary>Quits the raid without loot and returns to the base. The player's other runs are not changed.</summary>
    public override void Leave()
    {
        StopBattle();
        EndFlows();
        LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN);
    }

    public override void Destroy()
    {
        GameObjectSpawner.Destroy(everything: true);
        SoundController.Instance?.StopMusic();
        LevelBuilder.Destroy();
        SpawnHandler.Destroy();
        base.Destroy();
    }

    protected override void OnFixedUpdate(float step)
    {
        if (!isFighting)
            return;

        SecondsLeft = MathF.Max(SecondsLeft - step, 0);
        if (SecondsLeft == 0)
            Run(Lose());
    }

    /// <summary>
    /// The camp copies the levels of the player's own base, which say nothing about the hero: some players build every day and
    /// others never. So the levels only divide the health among the buildings.
    /// </summary>
    private void MatchHealthToHero()
    {
        float factor = campHealth.FloatsArray[Math.Min(OwnDungeon, campHealth.FloatsArray.Count - 1)]
            / TowerHallManager.Buildings.Sum(static building => building.HealthHandler!.GetMaxHP());
        foreach (BuildingBase building in TowerHallManager.Buildings)
            building.Strengthen(factor);
    }

    /// <summary>Builds the raid's one stage: the picks of the player's own tower, and the opponent's squad as its wave.</summary>
    private DungeonEntity SetupEntity()
    {
        int level = DataManager.Base.Dungeon.GetAverageLevelEnemy(Opponent.CurrentDungeon);
        DungeonWaveEntity wave = new() { DelayToWave = buildings.LevelOf(Opponent.MapSave.Defense).Find<MinionSpawnProperty>()?.DelaySpawn ?? 0 };
        foreach ((int index, DefenseBuildingMinionArmy minion) in Opponent.MapSave.Defense.MinionPosition.Index())
        {
            MonoNpcSpawnPoint post = new() { Id = minion.Id, SpawnPoint = ESpawnPoint.P1 + index };
            post.SetPosition(minion.Position);
            groupNpc.AddNpcSpawnPoint(post);
            wave.AddEnemy(new EnemyWaveEntity { Enemy = minion.Enemy, EnemyLevel = level, SpawnPoint = post.SpawnPoint });
        }

        DungeonRoomEntity room = new() { RoomId = 1, LevelEnemyStage = level };
        room.AddWave(wave);
        SpawnHandler.SetDungeonStatMul(DataManager.Base.DungeonStatMul.Get(GameMode.TowerHall)?.Get(OwnDungeon));

        DungeonEntity raid = new(0);
        raid.AddStage(new DungeonStageEntity { RoomRandom = [room], RewardStage = [] }, buildings.LevelOf(home.Defense).Find<BuildingBuffProperty>()?.Buff ?? 0);
        return raid;
    }

    private async Task PickCardsAndStart()
    {
        await Until(static () => !LevelStarter.Instance.IsBusy);

        // The loop is bounded, because a choice without any card left closes without a pick.
        for (int left = buffPickCount; left > 0 && buffPickCount > 0; left--)
        {
            await this.ChooseCard(EPickBuffType.Normal);
            await this.UntilCardsAreGone();
        }

        SpawnHandler.SetUp(groupNpc, towerHallMapEntity!.GetStage(0).RoomRandom[0]);
        Get<Feedback>().Play();
    }

    private void OnGameStart()
    {
        if (IsFinished || IsReady)
            return;

        hud!.SetUp(this, "");
        PanelManager.Open<UITowerHallPvpPanel>(panel => panel.Show(this));
        HealthBarHandler.Instance?.Get(Player)?.SetActive(true);
        Player.StartBehaviours();
        IsReady = isFighting = true;
        RaiseStageStart();
        Messenger.Broadcast(EventKey.TowerHallStartBattle);

        SoundController.Instance?.SoundData?.PlayGameTheme();
        Sounds.Play(AddressableName.SFX_StartBattle);
        Run(StartBattle());
    }

    private void OnDroneSpawn(Character spawned)
    {
        Logger.Log("Drone Spawned");
        drone = spawned;
    }

    /// <summary>Each building adds its third of what the opponent's hall holds.</summary>
    private void OnDestroyBuilding(BuildingBase building)
    {
        if (IsFinished)
            return;

        Opponent.BuildingDestroy.Add(building.Type);
        (int fallen, int all) = (Opponent.BuildingDestroy.Count, Opponent.MapSave.Buildings.Count);
        foreach (StealResourceProperty steal in buildings.LevelOf(Opponent.MapSave.GetBuilding(EBuilding.Hall)).Properties.OfType<StealResourceProperty>())
        {
            if (steal.Resource.Data is ResourceData whole)
                sessionSave.AddLoot(LootParams.Of(whole.Resource, Math.Ceiling(whole.Value * fallen / all) - Math.Ceiling(whole.Value * (fallen - 1) / all)));
        }

        Messenger.Broadcast(EventKey.DestroyBuildingStar, building.GetMidTransform());
        if (fallen < all)
            return;

        IsStageCleared = true;
        Run(Lose());
        Messenger.Broadcast(EventKey.GameClear, false);
    }

    /// <summary>Stops clock, enemies and weapons, so that the result cannot change any more. A hero on trial has had his battle.</summary>
    private void StopBattle()
    {
        if (!IsFinished)
            DataManager.Features.EndTrial?.Invoke();
        (IsFinished, isFighting) = (true, false);
        Get<Feedback>().Stop();
        SlowMotion.Reset();
        SpawnHandler.Stop();
        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);
        hud?.Hide();

        Player.IsVulnerable = false;
        foreach (Character actor in new[] { Player, drone }.OfType<Character>())
            Undo(actor.Locks.Gun.Hold().Dispose);
        Messenger.Broadcast(EventKey.TowerHallEndBattle);
    }
}
