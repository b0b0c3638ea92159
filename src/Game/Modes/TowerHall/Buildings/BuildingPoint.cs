using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The place of one building on a map.</summary>
public sealed class BuildingPoint(EBuilding type, Vector2 position)
{
    private BuildingBase? building;

    /// <summary>Spawns the building, unless it stands already.</summary>
    public BuildingBase SetUp(SceneObject map, TowerHallMapSave mapSave, bool isOwn)
    {
        if (building != null)
            return building;

        SceneObject spawned = Host.Current.Templates.Create(string.Format(AddressableName.BuildingPrefab, type));
        spawned.LocalPosition = position;
        building = map.Add(spawned).Get<BuildingBase>();
        building.Setup(DataManager.Base.Get<BuildingTable>().Require(type), mapSave, isOwn);
        return building;
    }
}
