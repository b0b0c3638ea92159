using System.Numerics;

namespace Game.Battle;

/// <summary>The single entry through which waves, summons and splits create enemies, so that a battle knows all of them.</summary>
public interface IEnemySpawner
{
    /// <summary>Every enemy that the spawner created and that has not died.</summary>
    IReadOnlyList<ActorBase> Enemies { get; }

    /// <summary>Completes with the enemy, or with null if the id is unknown or spawning has stopped.</summary>
    /// <param name="delay">Seconds by which the enemy's first skill comes later.</param>
    /// <param name="vfxSpawn">The portal's effect; empty for the usual one.</param>
    /// <param name="healthBarGroup">-1 gives the enemy a health bar of its own.</param>
    Task<Character?> SpawnSingle(
        string enemyId,
        int level,
        Vector2 position,
        float delay = 0,
        bool isStartBehaviourNow = true,
        bool usePortal = false,
        string vfxSpawn = "",
        int healthBarGroup = -1);
}
