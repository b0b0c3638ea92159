using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>
/// The rules of the player's base. Each operation checks state and price, pays, changes the save and credits within one call, so all
/// changes are saved together; a refused operation changes nothing. This part builds and upgrades.
/// </summary>
public sealed partial class TowerHallModeService(
    TowerHallMapSave map, TowerHallMissionSaves missions, BuildingTable table, TowerHallMissionTable missionTable, ResourcesSave wallet, PlayerContext player) : Service
{
    private readonly ValueConfigSearch timeReduce = new("[TowerHall]TimeReduce", 600);
    private readonly ValueConfigSearch timeReduceCost = new("[TowerHall]TimeReduce_Cost", "Gem;20");
    private ResourceData reductionPrice = new();

    public event Action<EBuilding>? OnBuildingStart;

    public event Action<EBuilding>? OnBuildingDone;

    public event Action<EBuilding>? OnBuildingUpgradeStart;

    public event Action<EBuilding>? OnBuildingUpgradeDone;

    /// <summary>Raised with the mission's new progress.</summary>
    public event Action<ETowerHallMission, long>? OnChangeProgressMission;

    public event Action<ETowerHallMission>? OnClaimMission;

    /// <summary>The time by which a whole reduction shortens the running work.</summary>
    private TimeSpan TimeReduce => TimeSpan.FromSeconds(Math.Max(timeReduce.IntValue, 1));

    /// <summary>The price of a whole reduction.</summary>
    private ResourceData TimeReduceCost => field ??= new ResourceData(timeReduceCost.StringValue);

    public double SteelCapacity => table.LevelOf(map.GetBuilding(EBuilding.SteelQuarry)).Find<MaxCapacityProperty>()?.Capacity ?? double.PositiveInfinity;

    /// <summary>Whether a raid can be started, something can be built, upgraded or collected, or work has ended.</summary>
    public bool HasNotify
    {
        get
        {
            if ((map.PlayFreeLeft > 0 || map.PlayAdLeft > 0) && map.CanAttack)
                return true;

            foreach (BuildingSave building in map.Buildings)
            {
                if (building.State == EBuildingState.NotBuild || building.IsWorkOver || CanUpgrade(building.Type) || HasIdleClaimable(building.Type))
                    return true;
            }

            return false;
        }
    }

    /// <summary>The level that the running or next work leads to; null at the last level.</summary>
    public BuildingLevel? GoalOf(EBuilding type) => map.GetBuilding(type).Goal(table.Require(type));

    /// <summary>The share of the running work that is done.</summary>
    public float ProgressOf(EBuilding type) =>
        GoalOf(type)?.TimeBuild is { Ticks: > 0 } whole ? Math.Clamp(1 - (float)(map.GetBuilding(type).TimeLeft / whole), 0, 1) : 0;

    public bool CanUpgrade(EBuilding type)
    {
        if (map.GetBuilding(type).State != EBuildingState.Built || GoalOf(type) is not { } goal)
            return false;

        foreach (ResourceData cost in goal.Cost)
        {
            if (!wallet.HasResource(cost))
                return false;
        }

        return true;
    }

    public bool StartBuild(EBuilding type)
    {
        if (!StartWork(type, EBuildingState.NotBuild, EBuildingState.Building))
            return false;

        map.GetBuilding(type).Id = map.LatestBuildProgressId++;
        Listeners.Call(OnBuildingStart, type);
        return true;
    }

    public bool StartUpgrade(EBuilding type)
    {
        if (!StartWork(type, EBuildingState.Built, EBuildingState.Upgrading))
            return false;

        Listeners.Call(OnBuildingUpgradeStart, type);
        return true;
    }

    /// <summary>Finishes a construction or upgrade whose time is over.</summary>
    public bool FinishWork(EBuilding type)
    {
        BuildingSave building = map.GetBuilding(type);
        if (!building.IsWorkOver)
            return false;

        bool isNew = building.State == EBuildingState.Building;
        building.FinishWork(table.Require(type));
        map.Save();
        Listeners.Call(isNew ? OnBuildingDone : OnBuildingUpgradeDone, type);
        if (isNew)
            IncreaseProgress((ETowerHallMission)type, 1);
        return true;
    }

    /// <summary>False if no work is running or its time is already over.</summary>
    public bool CanReduceTime(EBuilding type) => map.GetBuilding(type) is { IsWorking: true, IsWorkOver: false };

    /// <summary>The time by which one reduction shortens the running work: never more than is left.</summary>
    public TimeSpan ReductionOf(EBuilding type) => TimeReduce < map.GetBuilding(type).TimeLeft ? TimeReduce : map.GetBuilding(type).TimeLeft;

    /// <summary>What it costs: a part of the whole price for the last part of the work.</summary>
    public ResourceData PriceOfReduction(EBuilding type)
    {
        double price = Math.Ceiling(TimeReduceCost.Value * Math.Max(ReductionOf(type) / TimeReduce, 0));
        if (reductionPrice.Value != price)
            reductionPrice = new ResourceData(TimeReduceCost.Resource, price);
        return reductionPrice;
    }

    public bool ReduceTimeByGem(EBuilding type) => CanReduceTime(type) && wallet.TryPay(PriceOfReduction(type)) && ReduceTime(type);

    /// <summary>To be called when the ad has been watched.</summary>
    public bool ReduceTimeByAd(EBuilding type) => CanReduceTime(type) && ReduceTime(type);

    /// <summary>Stores the defenders that the player has placed; refused if the tower's level does not allow them.</summary>
    public bool SaveArmy(IReadOnlyList<DefenseBuildingMinionArmy> army)
    {
        // Defenders that are saved already may always stay, also when a new table has lowered the limit.
        DefenseBuildingSave tower = map.Defense;
        if (table.LevelOf(tower).Find<MinionSpawnProperty>() is not { } allowed || army.Count > Math.Max(allowed.MaxSpawnPerMap, tower.MinionPosition.Count)
            || army.Any(minion => minion.Id == DefenseBuildingMinionArmy.NoId && !allowed.Enemies.Contains(minion.Enemy)))
            return false;

        // Defenders that only a later version has are not shown, and stay.
        tower.SetArmy([.. army, .. tower.MinionPosition.Where(static minion => MinionSpawnProperty.SkinOf(minion.Enemy) == null)]);
        map.Save();
        return true;
    }

    public void IncreaseProgress(ETowerHallMission mission, long amount)
    {
        missions.AddProgress(mission, amount);
        Listeners.Call(OnChangeProgressMission, mission, missions.GetProgress(mission));
    }

    public bool CanClaimMission(TowerHallMissionEntity row) => !missions.IsClaimed(row.Mission) && missions.GetProgress(row.Mission) >= row.Target;

    /// <summary>The steel of the mission's reward that would not fit into the store.</summary>
    public double SteelOverflow(TowerHallMissionEntity row) =>
        row.Rewards.Data is ResourceData { Resource: EResource.Steel } steel ? Math.Max(0, steel.Value - wallet.RoomFor(EResource.Steel)) : 0;

    /// <returns>What was credited; null if the mission cannot be claimed.</returns>
    public List<LootParams>? ClaimMission(ETowerHallMission mission)
    {
        if (missionTable.Get(mission) is not { } row || !CanClaimMission(row))
            return null;

        missions.ClaimMission(mission);
        List<LootParams> credited = Rewards.Grant(row.Rewards);
        Listeners.Call(OnClaimMission, mission);
        return credited;
    }

    private bool StartWork(EBuilding type, EBuildingState from, EBuildingState to)
    {
        BuildingSave building = map.GetBuilding(type);
        if (building.State != from || GoalOf(type) is not { } goal || !wallet.TryPay(goal.Cost))
            return false;

        building.State = to;
        building.WorkEnd = UtcClock.Now + goal.TimeBuild;
        map.Save();
        return true;
    }

    /// <summary>The end is never moved into the past, because new outputs are produced from that moment on.</summary>
    private bool ReduceTime(EBuilding type)
    {
        BuildingSave building = map.GetBuilding(type);
        building.WorkEnd -= ReductionOf(type);
        map.Save();
        FinishWork(type);
        return true;
    }
}
