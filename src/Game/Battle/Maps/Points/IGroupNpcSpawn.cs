using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The spawn points of a room. An empty group answers null to every query.</summary>
public interface IGroupNpcSpawn
{
    INpcSpawnPoint? GetSpawnPoint(ESpawnPoint id);

    INpcSpawnPoint? GetSpawnPointNearest(Vector2 position);

    void AddNpcSpawnPoint(INpcSpawnPoint point);

    INpcSpawnPoint? Random();
}
