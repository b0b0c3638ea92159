using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The enemies that an actor releases. The parent's level is stored at once, because the parent may be gone when they spawn.</summary>
/// <param name="health">Replaces the health of the children's table row.</param>
public sealed class Offspring(ActorBase parent, string enemyId, float? health = null)
{
    private readonly int level = (int)parent.GetStatValue(StatKey.Level);

    /// <summary>Null if the battle has no spawner, or the spawner refuses.</summary>
    public async Task<Character?> Spawn(Vector2 position, bool start = true, float delay = 0, bool usePortal = false, string vfxSpawn = "")
    {
        if (GameController.Instance?.GetEnemySpawnHandler() is not { } spawner
            || await spawner.SpawnSingle(enemyId, level, position, delay, start, usePortal, vfxSpawn) is not { } child)
            return null;

        if (health is { } points)
        {
            // All In has taken a part of the health as the child appeared.
            float left = child.HealthHandler?.GetPercentHealth() ?? 1;

            // The child's own growth would come on top of the share and raise its maximum again.
            child.Stats.GetStat(StatKey.Hp)?.ClearModifiers();
            child.SetBaseStat(StatKey.Hp, points);
            child.Stats.CalculateStats();
            child.HealthHandler?.Reset(points, 0);
            child.HealthHandler?.SetHealth(points * left);
        }

        return child;
    }

    /// <summary>Spawns the children one after another and sends them right, left, right.</summary>
    public async Task Scatter(int count, Func<Vector2> position)
    {
        for (int i = 0; i < count; i++)
            (await Spawn(position()))?.MoveHandler?.Move(i % 2 == 0 ? Vector2.UnitX : -Vector2.UnitX);
    }
}
