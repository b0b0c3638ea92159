namespace Game.Data;

/// <summary>A card and the level of it that is described.</summary>
public sealed record BaseBuffDescription(BuffEntity Entity, int Level);
