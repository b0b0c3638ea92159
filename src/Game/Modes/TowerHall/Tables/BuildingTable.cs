using Game.Data;

namespace Game.Modes;

/// <summary>The buildings of the tower hall. A row holds one property of one level.</summary>
public sealed class BuildingTable : DataTable<int, BuildingEntity, BuildingEntityPropertyRow>
{
    /// <summary>Null for a type without rows.</summary>
    public BuildingEntity? Get(EBuilding type)
    {
        for (int i = 0; i < Rows.Count; i++)
        {
            if (Rows[i].Type == type)
                return Rows[i];
        }

        return null;
    }

    public BuildingEntity Require(EBuilding type) => Get(type) ?? throw new KeyNotFoundException($"The building table has no {type}.");

    /// <summary>The level that a saved building stands at.</summary>
    public BuildingLevel LevelOf(BuildingSave building) => Require(building.Type).LevelAt(building.Level);

    protected internal override void Check(TableCheck check) => new BuildingCheck(this, check).Run();

    protected override void Add(BuildingEntityPropertyRow row, TableReader reader)
    {
        if (Get(row.Type) is not { } building)
            Add(row.Id, building = new BuildingEntity(row.Id, row.Type));
        if (building.Levels.Find(known => known.Level == row.Level) is not { } level)
            building.Levels.Add(level = new BuildingLevel(row));

        try
        {
            level.Add(row, new LootReader(reader.Tables.Equipment, reader.Draw, reader.Report));
        }
        catch (FormatException error)
        {
            throw new TableException(error.Message);
        }
    }
}
