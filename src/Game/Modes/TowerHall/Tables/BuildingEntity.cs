using Game.Data;

namespace Game.Modes;

/// <summary>One building with its levels, which are counted from 1 by their position.</summary>
public sealed class BuildingEntity(int id, EBuilding type)
{
    public int Id => id;

    public EBuilding Type => type;

    public List<BuildingLevel> Levels { get; } = [];

    /// <summary>A level beyond the table, such as one that a later version saved, counts as the last.</summary>
    public int Clamp(int level) => Math.Clamp(level, 1, Levels.Count);

    /// <inheritdoc cref="Clamp"/>
    public BuildingLevel LevelAt(int level) => Levels[Clamp(level) - 1];

    /// <summary>The level that an upgrade leads to; null at the last one.</summary>
    public BuildingLevel? LevelAfter(int level) => level < Levels.Count ? Levels[Clamp(level)] : null;
}
