using Game.Data;

namespace Game.Battle;

/// <summary>A step or behaviour that works on something in the room. The content check asks it about every room of its enemy.</summary>
public interface INeedsRoom
{
    /// <summary>What the map lacks, such as "roots (at least 4)"; null if it has everything.</summary>
    /// <param name="enemy">Built from its template, and not in the scene.</param>
    string? FindMissing(MapLayout map, SceneObject enemy);

    /// <summary>Names those of the spawn points that the map lacks.</summary>
    static string? MissingOf(MapLayout map, IEnumerable<ESpawnPoint> points) =>
        points.Except(map.Points.Select(static point => point.Id)).ToArray() is [_, ..] missing ? $"the spawn points {string.Join(", ", missing)}" : null;
}
