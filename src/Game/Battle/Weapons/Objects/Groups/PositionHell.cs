namespace Game.Battle;

/// <summary>Marks the place and direction of one bullet of a <see cref="PatternBulletHellBase"/>.</summary>
public sealed class PositionHell : Component;
