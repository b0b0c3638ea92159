namespace Game.Battle;

/// <summary>A rocket that flies in an arc.</summary>
public sealed class Rocket : HandBomb;
