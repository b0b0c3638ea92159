namespace Game.Data;

/// <summary>A modifier and the one that was made after it for another holder.</summary>
public sealed record StatModifierLinked(StatModifier SourceLink, StatModifier CurrentLink);
