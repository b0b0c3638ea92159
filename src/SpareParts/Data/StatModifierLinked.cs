namespace Game.Data;

/// <summary>A modifier and its copy for another holder.</summary>
public sealed record StatModifierLinked(StatModifier SourceLink, StatModifier CurrentLink);
