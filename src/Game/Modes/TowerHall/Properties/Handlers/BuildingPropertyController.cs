/*
 * Condenses the properties of a building's current level into one sign for its plate. Setup
 * creates the handlers and updates them at once, so Sign is right before the first sliced update;
 * until then the list is empty and Sign stays None. While the component is enabled, UpdateSlicer
 * drives BatchUpdate. Handlers hold the data of one level, so an upgrade of this building's type
 * runs Setup again to replace them.
 */
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>Keeps a handler for each property of a building's current level and updates them every few frames.</summary>
public sealed class BuildingPropertyController(TowerHallModeService service, ResourcesSave wallet) : Component, IBatchUpdate
{
    private readonly List<BaseBuildingPropertyHandler> propertyHandler = [];
    private BuildingEntity? buildingEntity;
    private BuildingSave? buildingSave;

    public IReadOnlyList<BaseBuildingPropertyHandler> Handlers => propertyHandler;

    /// <summary>The handlers' sign with the highest priority.</summary>
    public EBuildingSign Sign { get; private set; }

    public void Setup(BuildingEntity building, BuildingSave record)
    {
        (buildingEntity, buildingSave) = (building, record);
        propertyHandler.Clear();
        // CreateHandler returns null for properties without a sign, such as BuildingTimeProperty,
        // and OfType drops those nulls.
        propertyHandler.AddRange(building.LevelAt(record.Level).Properties.Select(property => CreateHandler(record, property)).OfType<BaseBuildingPropertyHandler>());
        BatchUpdate();
    }

    public void BatchUpdate()
    {
        Sign = EBuildingSign.None;
        foreach (BaseBuildingPropertyHandler handler in propertyHandler)
        {
            handler.OnUpdate();
            // Signs compare by their enum order, so OutputReady and Full together give Full,
            // whatever the handlers' order.
            Sign = handler.Sign > Sign ? handler.Sign : Sign;
        }
    }

    public void BatchFixedUpdate()
    {
    }

    protected override void OnEnabled()
    {
        UpdateSlicer.Instance?.RegisterSlicedUpdate(this, UpdateSlicer.UpdateMode.Auto, UpdateSlicer.UpdateMode.None);
        service.OnBuildingUpgradeDone += OnUpgraded;
    }

    protected override void OnDisabled()
    {
        service.OnBuildingUpgradeDone -= OnUpgraded;
        UpdateSlicer.Instance?.DeregisterSlicedUpdate(this);
    }

    private BaseBuildingPropertyHandler? CreateHandler(BuildingSave record, BuildingProperty property) => property switch
    {
        IdleResourceProperty idle => new IdleResourcePropertyHandler(record, idle, service),
        MaxIdleTimeProperty maxTime => new MaxIdleTimePropertyHandler(record, maxTime),
        MaxCapacityProperty capacity => new MaxCapacityPropertyHandler(record, capacity, wallet),
        MinionSpawnProperty minions => new MinionSpawnPropertyHandler(record, minions),
        _ => null,
    };

    private void OnUpgraded(EBuilding type)
    {
        // Before Setup the entity is null and matches no type. Both fields are set together, so a
        // match means the save is there too.
        if (buildingEntity?.Type == type)
            Setup(buildingEntity, buildingSave!);
    }
}
