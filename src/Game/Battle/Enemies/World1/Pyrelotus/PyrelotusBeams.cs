namespace Game.Battle;

/// <summary>The turning cross of beams.</summary>
public sealed class PyrelotusBeams : SpokeRing<LaserObject>;
