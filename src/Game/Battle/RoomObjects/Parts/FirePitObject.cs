namespace Game.Battle;

/// <summary>Marks the root of a fire pit, so that skills can tell it from other objects.</summary>
public sealed class FirePitObject : Component;
