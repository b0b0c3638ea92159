using System.Numerics;
using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>
/// Spawns the defenders of a raided camp. A killed defender respawns at its spawn point after the wave's delay; enemies that
/// defenders summon or split into do not.
/// </summary>
public sealed class TowerHallEnemySpawnHandler : EnemySpawnHandler
{
    private readonly Dictionary<ActorBase, EnemySpawnRequest> squad = [];
    private int levelEnemy;
    private float delay;

    /// <summary>The number of living defenders, without those that wait for their respawn.</summary>
    public int CurrentAmountEnemy => squad.Count;

    /// <summary>Places the room's first wave, which acts from the start of the stage. The room is never cleared.</summary>
    public override void SetUp(IGroupNpcSpawn npcPoints, DungeonRoomEntity roomConfig)
    {
        DungeonWaveEntity wave = roomConfig.Waves[0];
        (levelEnemy, delay) = (roomConfig.LevelEnemyStage, wave.DelayToWave);
        Logger.Log("Spawn wave 0");
        foreach (EnemyWaveEntity entry in wave.EnemiesWave)
            Run(Spawn(new EnemySpawnRequest(entry.Enemy, npcPoints.GetSpawnPoint(entry.SpawnPoint)!.Position), usePortal: false));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen(EventKey.StageStart, ActivateEnemies);
    }

    protected override void OnActorDie(ActorBase dead, ActorBase? attacker)
    {
        base.OnActorDie(dead, attacker);
        if (squad.Remove(dead, out EnemySpawnRequest request))
            Delay(delay, () => Run(Spawn(request, usePortal: true)));
    }

    /// <summary>Called at the end of the raid: kills all defenders and cancels pending respawns.</summary>
    protected override void StopBehaviours()
    {
        squad.Clear();
        ClearAllEnemy();
        ClearAll();
    }

    private async Task Spawn(EnemySpawnRequest request, bool usePortal)
    {
        if (await SpawnSingle(request.Enemy, levelEnemy, request.SpawnPoint, usePortal: usePortal) is { } member)
            squad.Add(member, request);
    }

    private readonly record struct EnemySpawnRequest(string Enemy, Vector2 SpawnPoint);
}
