using Game.Data;

namespace Game.Modes;

/// <summary>A base: the player's own, or under <see cref="BaseDatasave.NotSave"/> that of a raid's opponent.</summary>
public sealed class TowerHallMapSave : BaseDatasave
{
    private readonly ValueConfigSearch maxFreePlay = new("[TowerHall]MaxFreePlay", 0);
    private readonly ValueConfigSearch maxAdPlay = new("[TowerHall]MaxAdPlay", 0);

    public TowerHallMapSave()
        : this("Village")
    {
    }

    public TowerHallMapSave(string key)
        : base(key)
    {
        NextDay();
        Complete();
    }

    /// <summary>Free raids left today.</summary>
    public int PlayFreeLeft { get; set; }

    /// <summary>Raids for an ad left today.</summary>
    public int PlayAdLeft { get; set; }

    /// <summary>The raid that was paid for and has not started yet. It is given back if the game is closed during the search.</summary>
    public ERaidTicket BookedRaid { get; set; }

    /// <summary>Counts visits of the base and started constructions. The tutorial's hand is shown during the first ones.</summary>
    public int CurrentStepTut { get; set; }

    /// <summary>Holds exactly one record of each type.</summary>
    public List<BuildingSave> Buildings { get; set; } = [];

    /// <summary>The id of the next added record.</summary>
    public int LatestId { get; set; }

    /// <summary>The id of the next started construction.</summary>
    public int LatestBuildProgressId { get; set; }

    public int WinCount { get; set; }

    public int LoseCount { get; set; }

    public int MaxFreePlay => maxFreePlay.IntValue;

    public int MaxAdPlay => maxAdPlay.IntValue;

    public DefenseBuildingSave Defense => (DefenseBuildingSave)GetBuilding(EBuilding.DefenseTower);

    /// <summary>Whether all buildings are built and none is being upgraded, which a raid requires.</summary>
    public bool CanAttack => Buildings.TrueForAll(static building => building.State == EBuildingState.Built);

    public BuildingSave GetBuilding(EBuilding type)
    {
        foreach (BuildingSave building in Buildings)
        {
            if (building.Type == type)
                return building;
        }

        throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such building.");
    }

    /// <summary>Also true while it is under construction.</summary>
    public bool IsBuilt(EBuilding type) => GetBuilding(type).State != EBuildingState.NotBuild;

    /// <summary>Finishes the work that has ended while the base was not shown. No event is raised.</summary>
    public override void Fix()
    {
        foreach (BuildingSave building in Buildings)
        {
            if (DataManager.Base.Get<BuildingTable>().Get(building.Type) is not { } entity)
                continue;

            building.Repair();
            if (!building.IsWorkOver)
                continue;

            if (building.State == EBuildingState.Building)
                Manager?.Get<TowerHallMissionSaves>().AddProgress((ETowerHallMission)building.Type, 1);
            building.FinishWork(entity);
            Save();
        }
    }

    public override void NextDay() => (PlayFreeLeft, PlayAdLeft) = (MaxFreePlay, MaxAdPlay);

    /// <summary>Changes the list in place, as it also keeps the buildings of later versions.</summary>
    protected internal override void Complete()
    {
        BuildingSave[] records = [.. Enum.GetValues<EBuilding>().Select(type => Buildings.Find(building => building.Type == type) is { } known ? OfItsKind(known) : NewBuilding(type))];
        Buildings.Clear();
        Buildings.AddRange(records);
    }

    /// <summary>A defence tower that was stored without its kind keeps all but its defenders.</summary>
    private static BuildingSave OfItsKind(BuildingSave record) => record is { Type: EBuilding.DefenseTower } and not DefenseBuildingSave
        ? new DefenseBuildingSave
        {
            Type = record.Type,
            Id = record.Id,
            State = record.State,
            Level = record.Level,
            TimeBuiltDone = record.TimeBuiltDone,
            UpgradeTimeDone = record.UpgradeTimeDone,
        }
        : record;

    private BuildingSave NewBuilding(EBuilding type) => OfItsKind(new BuildingSave { Type = type, Id = LatestId++ });
}
