using Game.Data;

namespace Game.Modes;

/// <summary>The content check of the building table.</summary>
internal sealed class BuildingCheck(BuildingTable table, TableCheck check)
{
    public void Run()
    {
        foreach (EBuilding type in Enum.GetValues<EBuilding>().Where(type => table.Get(type) == null))
            check.Report(table, $"{type} has no rows");

        foreach (BuildingEntity building in table.Rows)
        {
            check.RequireRun(building.Levels.Select(static level => level.FirstRow), static row => row.Level, first: 1);
            foreach (BuildingLevel level in building.Levels)
                CheckLevel(building.Type, level);
        }
    }

    private void CheckLevel(EBuilding type, BuildingLevel level)
    {
        object row = level.FirstRow;
        check.Require(row, BuildingFigures.Has(type, level.Level), $"level {level.Level} has no look of its own");
        check.Require(row, level.Find<IdleResourceProperty>() == null || level.Find<MaxIdleTimeProperty>() != null, "a level with idle output needs a MaxTime");

        double steel = level.Cost.Where(static cost => cost.Resource == EResource.Steel).Sum(static cost => cost.Value);
        long capacity = CapacityBefore(type, level.Level);
        check.Require(row, steel <= capacity, $"it costs {steel} steel, but only {capacity} can be stored by then");

        if (type == EBuilding.DefenseTower)
            CheckDefence(level);
    }

    private void CheckDefence(BuildingLevel level)
    {
        object row = level.FirstRow;
        check.Require(row, level.Find<BuildingBuffProperty>() != null, "a level of the defence tower needs a Buff");
        if (level.Find<MinionSpawnProperty>() is not { Enemies.Count: > 0 } minions)
        {
            check.Report(row, null, "a level of the defence tower needs a Minion with defenders");
            return;
        }

        check.Require(row, minions.MaxSpawnPerMap is >= MinionSpawnProperty.SmallestSquad and <= MinionSpawnProperty.LargestSquad,
            $"the limit of {minions.MaxSpawnPerMap} defenders is outside {MinionSpawnProperty.SmallestSquad} to {MinionSpawnProperty.LargestSquad}");
        foreach (string enemy in minions.Enemies)
            check.Require(row, check.Tables.EnemySkin.Has(enemy), $"the defender {enemy} has no row in EnemySkin");
    }

    /// <summary>The steel that can be stored before a level: the quarry's previous level for the quarry itself, and its last level for the other buildings.</summary>
    private long CapacityBefore(EBuilding type, int level) =>
        table.Get(EBuilding.SteelQuarry)?.LevelAt(type == EBuilding.SteelQuarry ? level - 1 : int.MaxValue).Find<MaxCapacityProperty>()?.Capacity ?? long.MaxValue;
}
