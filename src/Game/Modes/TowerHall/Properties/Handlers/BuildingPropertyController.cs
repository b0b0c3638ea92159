using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>Keeps a handler for each property of a building's current level and updates them every few frames.</summary>
public sealed class BuildingPropertyController(TowerHallModeService service, ResourcesSave wallet) : Component, IBatchUpdate
{
    private readonly List<BuildingPropertyHandler> handlers = [];
    private BuildingEntity? entity;
    private BuildingSave? save;

    public IReadOnlyList<BuildingPropertyHandler> Handlers => handlers;

    /// <summary>The handlers' sign with the highest priority.</summary>
    public EBuildingSign Sign { get; private set; }

    public void Setup(BuildingEntity building, BuildingSave record)
    {
        (entity, save) = (building, record);
        handlers.Clear();
        handlers.AddRange(building.LevelAt(record.Level).Properties.Select(property => CreateHandler(record, property)).OfType<BuildingPropertyHandler>());
        BatchUpdate();
    }

    public void BatchUpdate()
    {
        Sign = EBuildingSign.None;
        foreach (BuildingPropertyHandler handler in handlers)
        {
            handler.OnUpdate();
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

    private BuildingPropertyHandler? CreateHandler(BuildingSave record, BuildingProperty property) => property switch
    {
        IdleResourceProperty idle => new IdleResourcePropertyHandler(record, idle, service),
        MaxIdleTimeProperty maxTime => new MaxIdleTimePropertyHandler(record, maxTime),
        MaxCapacityProperty capacity => new MaxCapacityPropertyHandler(record, capacity, wallet),
        MinionSpawnProperty minions => new MinionSpawnPropertyHandler(record, minions),
        _ => null,
    };

    private void OnUpgraded(EBuilding type)
    {
        if (entity?.Type == type)
            Setup(entity, save!);
    }
}
