using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A group of spawn points that is filled in code.</summary>
public sealed class MonoGroupNpcSpawnPoint : IGroupNpcSpawn
{
    private const float SearchRadius = 1000;

    private readonly List<INpcSpawnPoint> spawnPoints = [];

    public IReadOnlyList<INpcSpawnPoint> SpawnPoints => spawnPoints;

    public INpcSpawnPoint? GetSpawnPoint(ESpawnPoint id) => spawnPoints.Find(point => point.SpawnPoint == id);

    /// <summary>The earlier point wins a tie; the first one stands in when all are very far away.</summary>
    public INpcSpawnPoint? GetSpawnPointNearest(Vector2 position)
    {
        INpcSpawnPoint? nearest = spawnPoints.FirstOrDefault();
        float best = SearchRadius;
        foreach (INpcSpawnPoint point in spawnPoints)
        {
            float distance = Vector2.Distance(position, point.Position);
            if (distance < best)
                (nearest, best) = (point, distance);
        }

        return nearest;
    }

    public void AddNpcSpawnPoint(INpcSpawnPoint point) => spawnPoints.Add(point);

    public INpcSpawnPoint? Random() => spawnPoints.Count == 0 ? null : Dice.Pick(spawnPoints);
}
