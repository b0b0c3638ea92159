using Game.Data;

namespace Game.Modes;

/// <summary>What it takes to reach one level of a building, and what the building does there.</summary>
public sealed class BuildingLevel(BuildingEntityPropertyRow firstRow)
{
    public int Level => firstRow.Level;

    public List<BuildingProperty> Properties { get; } = [];

    public List<ResourceData> Cost { get; private set; } = [];

    public TimeSpan TimeBuild { get; private set; }

    /// <summary>The row at which the content check reports problems of the level.</summary>
    internal BuildingEntityPropertyRow FirstRow => firstRow;

    /// <summary>The first property of a kind, or null.</summary>
    public T? Find<T>() where T : BuildingProperty
    {
        foreach (BuildingProperty property in Properties)
        {
            if (property is T found)
                return found;
        }

        return null;
    }

    internal void Add(BuildingEntityPropertyRow row, LootReader reader)
    {
        if (row.TimeBuild > 0)
            (Cost, TimeBuild) = ([.. row.Cost.Select(cost => new ResourceData(cost, reader))], TimeSpan.FromSeconds(Math.Min(row.TimeBuild, int.MaxValue)));

        if (BuildingPropertyFactory.CreateProperty(row.Property, reader) is { } property)
            Properties.Add(property);
        else
            reader.Report($"\"{row.Property}\" is no known property and is left out");
    }
}
