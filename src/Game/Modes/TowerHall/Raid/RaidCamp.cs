using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>The map of a raid. Its last three spawn points are the places of the buildings; all others are spawn points of defenders.</summary>
internal static class RaidCamp
{
    private const ESpawnPoint FirstBuilding = ESpawnPoint.P18;

    public static SceneObject Create()
    {
        MapLayout layout = MapFiles.Get("RaidCamp");
        SceneObject map = MapBuilder.Build(layout);
        map.Add(new TowerHallMap([.. layout.Points
            .Where(static point => point.Id >= FirstBuilding)
            .Select(point => new BuildingPoint((EBuilding)(point.Id - FirstBuilding), layout.FootOf(point.Cell)))]));
        return map;
    }

    public static INpcSpawnPoint[] PostsOf(Map map) => [.. map.GroupNpcSpawn.SpawnPoints.Where(static point => point.SpawnPoint < FirstBuilding)];
}
