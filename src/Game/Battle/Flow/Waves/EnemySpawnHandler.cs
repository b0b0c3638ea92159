using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Spawns the waves of a room and creates all enemies of the battle, summoned ones included. The next wave starts when the
/// current one is defeated or its time is up; after the last wave the room is clear.
/// </summary>
public class EnemySpawnHandler : Component, IEnemySpawner
{
    private const float PortalSeconds = 1.5f;
    private const float SecondsAfterPortal = 1;
    private const float SettleSeconds = 0.5f;

    /// <summary>The extra time for allies that a dying enemy has announced.</summary>
    private const float AllySeconds = 1;

    private const float DeadlyDamage = 1e13f;

    private readonly List<ActorBase> enemies = [];

    /// <summary>The lifetime of the current room's tasks.</summary>
    private readonly FlowGroup room = new();

    private DungeonStatMulEntity enemyStatMulExtra = new();
    private int arriving;
    private double settledAt;
    private float bonusCheckTime = AllySeconds;
    private bool isActive = true;
    private bool isStageStarted;
    private bool isGameReady;

    /// <summary>Seconds before the first wave. Later ones come through portals, which take long enough.</summary>
    public float WaveDelay { get; init; } = 0.3f;

    /// <summary>The living enemies.</summary>
    public IReadOnlyList<ActorBase> Enemies => enemies;

    public int CurrentWave { get; private set; }

    /// <summary>Whether an enemy has just died whose successors may still spawn.</summary>
    private bool IsSettling => Clock.Now < settledAt;

    public void SetDungeonStatMul(DungeonStatMulEntity? multipliers) => enemyStatMulExtra = multipliers ?? new DungeonStatMulEntity();

    /// <summary>Starts a room. The first wave spawns at once, but does not act before the stage starts.</summary>
    public virtual void SetUp(IGroupNpcSpawn npcPoints, DungeonRoomEntity roomConfig)
    {
        ClearAll();
        isStageStarted = isGameReady = false;
        room.Run(PlayWaves(npcPoints, roomConfig));
    }

    public virtual async Task<Character?> SpawnSingle(
        string enemyId, int level, Vector2 position, float delay = 0, bool isStartBehaviourNow = true, bool usePortal = false, string vfxSpawn = "", int healthBarGroup = -1)
    {
        if (!isActive || FindRow(enemyId) is not { } row)
            return null;

        if (usePortal)
            await ComeThroughPortal(row, position, vfxSpawn);

        IStatGroup stats = EnemyStats.Create(row, level, enemyStatMulExtra);
        Character enemy = Actors.SpawnEnemy(row, stats, position, delay, healthBarGroup);
        enemies.Add(enemy);
        if (isStartBehaviourNow)
            room.Delay(usePortal ? SecondsAfterPortal : 0, () => Activate(enemy));
        return enemy;
    }

    /// <summary>Stops spawning for the rest of the battle.</summary>
    public void Stop()
    {
        isActive = false;
        StopBehaviours();
    }

    /// <summary>Removes all enemies and cancels the room's waves.</summary>
    public void ClearAll()
    {
        room.Stop();
        foreach (ActorBase enemy in enemies)
            enemy.Object.Destroy();
        enemies.Clear();
    }

    public void Destroy() => ClearAll();

    /// <summary>Kills every enemy that has begun to act, in the hero's name, and removes the others. One that will rise again stays in its wave.</summary>
    public void ClearAllEnemy()
    {
        ActorBase? hero = GameController.Instance?.GetMainActor();
        ActorBase[] risers = [.. enemies.Where(static enemy => enemy.GetStatValue(StatKey.Revive) > 0)];
        foreach (ActorBase enemy in enemies.Where(static enemy => enemy is { IsAlive: true, IsActivated: true }).Reverse().ToArray())
        {
            enemy.GetHit(new DamageSource(hero, enemy, DeadlyDamage, hero) { DamageType = EDamage.HeadShot }, hero);
            if (enemy.IsDead)
                enemies.Remove(enemy);
        }

        foreach (ActorBase enemy in enemies.Except(risers))
            enemy.Object.Destroy();
        enemies.Clear();
        enemies.AddRange(risers);
    }

    /// <summary>Activates the enemies in the room and all that spawn later.</summary>
    protected void ActivateEnemies()
    {
        isGameReady = true;
        foreach (ActorBase enemy in enemies.ToArray())
            Activate(enemy);
    }

    /// <summary>Called by <see cref="Stop"/>, for a mode whose enemies freeze when it ends.</summary>
    protected virtual void StopBehaviours()
    {
    }

    protected virtual void OnActorDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead.GetStatValue(StatKey.Revive) > 0)
            return;

        enemies.Remove(dead);
        settledAt = Math.Max(settledAt, Clock.Now + bonusCheckTime + SettleSeconds);
        bonusCheckTime = 0;
    }

    protected override void OnEnabled()
    {
        ActorBase.OnDie += OnActorDie;
        Undo(() => ActorBase.OnDie -= OnActorDie);
        GameController.OnStageStart += OnStageStart;
        Undo(() => GameController.OnStageStart -= OnStageStart);
        Listen(EventKey.EnemyAllySpawn, OnAllyAnnounced);
    }

    protected override void OnDisabled() => room.Stop();

    private static EnemyEntity? FindRow(string enemyId)
    {
        if (string.IsNullOrWhiteSpace(enemyId))
            return null;

        if (DataManager.Base.Enemy.Get(enemyId) is { } row && Host.Current.Templates.Has($"Enemy/{enemyId}"))
            return row;

        Logger.LogWarningOnce($"The enemy \"{enemyId}\" has no row or no template and is left out.");
        return null;
    }

    private async Task PlayWaves(IGroupNpcSpawn points, DungeonRoomEntity config)
    {
        // Ordered by wave number, so that gaps in the numbering are allowed.
        DungeonWaveEntity[] waves = [.. config.Waves.Values.OrderBy(static wave => wave.WaveId)];
        if (waves.Length == 0)
            waves = [new DungeonWaveEntity()];

        for (CurrentWave = 0; CurrentWave < waves.Length && isActive; CurrentWave++)
        {
            DungeonWaveEntity wave = waves[CurrentWave];
            if (CurrentWave == 0)
                await room.Wait(WaveDelay);
            GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);
            Messenger.Broadcast(EventKey.WaveStart, CurrentWave, waves.Length);
            foreach (EnemyWaveEntity row in wave.EnemiesWave)
                room.Run(Spawn(row, points, config.LevelEnemyStage));

            if (CurrentWave == 0 && !await StartFight())
            {
                Messenger.Broadcast(EventKey.GameClear, true);
                return;
            }

            await Fight(new Wave(CurrentWave < waves.Length - 1 ? (int)wave.DelayToWave : null));
        }

        if (isActive)
            Messenger.Broadcast(EventKey.GameClear, waves[^1].EnemiesWave is [{ Enemy: "" }]);
    }

    /// <summary>The first wave spawns in place, later ones through portals. A row that fails to spawn counts as defeated.</summary>
    private async Task Spawn(EnemyWaveEntity row, IGroupNpcSpawn points, int level)
    {
        if (row.Enemy == "")
            return;

        if (points.GetSpawnPoint(row.SpawnPoint) is { } point)
            await SpawnSingle(row.Enemy, level, point.Position, row.Delay, usePortal: CurrentWave > 0);
        else
            Logger.LogWarningOnce($"The room has no spawn point {row.SpawnPoint}; {row.Enemy} is left out.");
    }

    /// <returns>False if the room has no enemies.</returns>
    private async Task<bool> StartFight()
    {
        await room.Until(() => isStageStarted);
        ActivateEnemies();
        return enemies.Count + arriving > 0;
    }

    private async Task Fight(Wave wave) => await room.Until(() =>
    {
        wave.Tick(isPaused: IsSettling);
        enemies.RemoveAll(static enemy => !enemy.IsAlive);
        return wave.IsTimedOut || (enemies.Count + arriving == 0 && !IsSettling);
    });

    private async Task ComeThroughPortal(EnemyEntity row, Vector2 position, string effect)
    {
        ECharacterType type = row.IsBoss ? ECharacterType.Boss : ECharacterType.Enemy;
        if (string.IsNullOrWhiteSpace(effect))
            Messenger.Broadcast(EventKey.ActorSpawnPortal, type, position);
        else
            Messenger.Broadcast(EventKey.ActorSpawnPortalWithCustomVFX, type, position, effect);

        arriving++;
        try
        {
            await room.Wait(PortalSeconds);
        }
        finally
        {
            arriving--;
        }
    }

    private void Activate(ActorBase enemy)
    {
        if (isGameReady && enemy is { IsAlive: true, IsDead: false, IsActivated: false })
            enemy.StartBehaviours();
    }

    private void OnStageStart() => isStageStarted = true;

    /// <summary>The announcement may come before or after the corresponding death.</summary>
    private void OnAllyAnnounced()
    {
        bonusCheckTime = AllySeconds;
        settledAt = Math.Max(settledAt, Clock.Now + AllySeconds + SettleSeconds);
    }
}
