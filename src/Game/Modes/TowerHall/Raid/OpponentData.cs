using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>The generated camp that a raid attacks. It is modelled on the player's own base and never saved.</summary>
public sealed class OpponentData
{
    /// <summary>Players who have reached this world meet no defenders from earlier ones.</summary>
    private const int LowestDungeon = 5;

    public required string Name { get; init; }

    /// <summary>The world whose enemy level and multipliers the defenders get.</summary>
    public required int CurrentDungeon { get; init; }

    public required TowerHallMapSave MapSave { get; init; }

    /// <summary>The buildings that have fallen before the raid ended.</summary>
    public List<EBuilding> BuildingDestroy { get; } = [];

    public static OpponentData CreateRandom()
    {
        int own = Math.Max(DataManager.Save.Dungeon.CurrentDungeon, 0);
        int[] reached = [.. DataManager.Base.Dungeon.Worlds.Select(static world => world.Dungeon).Where(dungeon => dungeon <= own)];
        return new OpponentData
        {
            CurrentDungeon = Dice.Pick<int>([.. reached.Where(dungeon => dungeon >= LowestDungeon).DefaultIfEmpty(reached[^1])]),
            Name = DataManager.Base.Bot.Random() ?? "",
            MapSave = CreateMap(DataManager.Save.Get<TowerHallMapSave>(), DataManager.Base.Get<BuildingTable>()),
        };
    }

    /// <summary>Draws a point for each defender; several may share one.</summary>
    public void SetPosition(IReadOnlyList<INpcSpawnPoint> points) =>
        MapSave.Defense.SetArmy(MapSave.Defense.MinionPosition.Select(minion => minion with { Position = Dice.Pick(points).Position }));

    private static TowerHallMapSave CreateMap(TowerHallMapSave own, BuildingTable table)
    {
        TowerHallMapSave camp = new(BaseDatasave.NotSave);
        foreach (BuildingSave building in camp.Buildings)
        {
            int ownLevel = table.Require(building.Type).Clamp(own.GetBuilding(building.Type).Level);
            building.Level = building.Type == EBuilding.Hall ? ownLevel : Dice.Range(1, ownLevel + 1);
            building.State = EBuildingState.Built;
        }

        if (table.LevelOf(camp.Defense).Find<MinionSpawnProperty>() is { } minions && minions.Skins.ToList() is { Count: > 0 } kinds)
        {
            int most = Math.Min(minions.MaxSpawnPerMap, MinionSpawnProperty.LargestSquad);
            int count = Dice.Range(Math.Min(MinionSpawnProperty.SmallestSquad, most), most + 1);
            camp.Defense.SetArmy(Enumerable.Range(0, count).Select(_ => new DefenseBuildingMinionArmy { Enemy = Dice.Pick(kinds).Id }));
        }

        return camp;
    }
}
