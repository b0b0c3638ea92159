using Game.Data;

namespace Game.Modes;

/// <param name="Id">Only the first row of a building counts.</param>
/// <param name="Cost">Counts only in a row with a build time.</param>
/// <param name="TimeBuild">In seconds.</param>
/// <param name="Property">A key of <see cref="EBuildingProperty"/> and its fields, separated by ";".</param>
public sealed record BuildingEntityPropertyRow(int Id, EBuilding Type, [property: Within(1)] int Level, List<string> Cost, long TimeBuild, string Property);
