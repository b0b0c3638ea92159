namespace Game.Modes;

/// <summary>The fixed places of a map's buildings.</summary>
public sealed class TowerHallMap(IReadOnlyList<BuildingPoint> points) : Component
{
    /// <returns>The buildings in the order of the points.</returns>
    public List<BuildingBase> SetupBuildingPoint(TowerHallMapSave mapSave, bool isOwn) => [.. points.Select(point => point.SetUp(Object, mapSave, isOwn))];
}
