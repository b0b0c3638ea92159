namespace Game.Battle;

/// <summary>The turning cross of warning lines.</summary>
public sealed class PyrelotusBeamWarning : SpokeRing<LineSimpleControl>;
