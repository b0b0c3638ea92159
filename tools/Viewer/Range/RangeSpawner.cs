using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Viewer;

/// <summary>The spawner of a battle without waves: enemies come when they are asked for, and are removed when their death has been shown.</summary>
public sealed class RangeSpawner : Component, IEnemySpawner
{
    private const float RemovedAfter = 2.5f;
    private const float PortalSeconds = 0.5f;
    private const string PortalEffect = "VFX_SpawnEnemy";

    private readonly List<ActorBase> enemies = [];

    public IReadOnlyList<ActorBase> Enemies => enemies;

    /// <summary>The ids of all enemies that have a template, in the order of their table.</summary>
    public static IEnumerable<string> Ids => DataManager.Base.Enemy.Rows.Select(row => row.Id).Where(id => Host.Current.Templates.Has($"Enemy/{id}"));

    public async Task<Character?> SpawnSingle(
        string enemyId, int level, Vector2 position, float delay = 0, bool isStartBehaviourNow = true, bool usePortal = false, string vfxSpawn = "", int healthBarGroup = -1)
    {
        if (DataManager.Base.Enemy.Get(enemyId) is not { } row)
            return null;

        if (usePortal)
        {
            GameObjectSpawner.Get<EffectAbstract>(vfxSpawn == "" ? PortalEffect : vfxSpawn).Active(position);
            await Wait(PortalSeconds);
        }

        return Add(Actors.SpawnEnemy(row, EnemyStats.Create(row, level), position, delay, healthBarGroup), isStartBehaviourNow);
    }

    /// <summary>Spawns an enemy whose id is known to exist, or the caster of a step sample.</summary>
    public Character Spawn(string enemyId, Vector2 position, int level = 0) => StepSamples.All.ContainsKey(enemyId)
        ? Add(StepSamples.Spawn(StepSamples.Prefix + enemyId, position), start: true)
        : SpawnSingle(enemyId, level, position).Result ?? throw new ArgumentException($"There is no enemy \"{enemyId}\".", nameof(enemyId));

    /// <summary>Removes all enemies and their shots, without any death.</summary>
    public void Clear()
    {
        enemies.ForEach(static enemy => enemy.Object.Destroy());
        enemies.Clear();
        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: false);
    }

    protected override void OnEnabled()
    {
        ActorBase.OnDie += OnDie;
        Undo(() => ActorBase.OnDie -= OnDie);
    }

    private Character Add(Character enemy, bool start)
    {
        enemies.Add(enemy);
        if (start)
            enemy.StartBehaviours();
        return enemy;
    }

    private void OnDie(ActorBase dead, ActorBase? attacker)
    {
        if (dead.GetStatValue(StatKey.Revive) <= 0 && enemies.Remove(dead))
            Delay(RemovedAfter, dead.Object.Destroy);
    }
}
