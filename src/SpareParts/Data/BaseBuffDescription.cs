namespace Game.Data;

/// <summary>A card and the level that the description is for.</summary>
public sealed record BaseBuffDescription(BuffEntity Entity, int Level);
