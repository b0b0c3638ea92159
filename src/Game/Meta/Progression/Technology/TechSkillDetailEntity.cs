using Game.Data;

namespace Game.Meta;

/// <summary>The research of one level of a node.</summary>
/// <param name="Id">The node.</param>
/// <param name="Modifier">What the level adds.</param>
/// <param name="Cost">Its price.</param>
/// <param name="UpgradeTime">Its duration in seconds.</param>
public sealed record TechSkillDetailEntity([property: RefersTo<TechSkillTable>] int Id, AttributeStatModifier Modifier, ResourceData Cost, [property: Column("Time")] int UpgradeTime);
