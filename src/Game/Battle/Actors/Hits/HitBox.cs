namespace Game.Battle;

/// <summary>Marks the object below an actor that can be hit.</summary>
public sealed class HitBox : Component;
