using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The spawn points of a map: those on this object and below it.</summary>
public sealed class GroupNpcSpawn : Component, IGroupNpcSpawn
{
    public IReadOnlyList<INpcSpawnPoint> SpawnPoints => Group.SpawnPoints;

    private MonoGroupNpcSpawnPoint Group => field ??= Collect();

    /// <summary>A point that the map lacks is replaced by its second one, so that the wave still appears.</summary>
    public INpcSpawnPoint? GetSpawnPoint(ESpawnPoint id)
    {
        if (Group.GetSpawnPoint(id) is { } point)
            return point;

        Logger.LogWarningOnce($"The map {Object.Parent?.Name} has no spawn point {id}.");
        return SpawnPoints.Take(2).LastOrDefault();
    }

    public INpcSpawnPoint? GetSpawnPointNearest(Vector2 position) => Group.GetSpawnPointNearest(position);

    /// <summary>Does nothing: the points of a map come from its file.</summary>
    public void AddNpcSpawnPoint(INpcSpawnPoint point)
    {
    }

    public INpcSpawnPoint? Random() => Group.Random();

    private MonoGroupNpcSpawnPoint Collect()
    {
        MonoGroupNpcSpawnPoint group = new();
        Object.FindAllBelow<NpcSpawnPoint>().ForEach(group.AddNpcSpawnPoint);
        return group;
    }
}
