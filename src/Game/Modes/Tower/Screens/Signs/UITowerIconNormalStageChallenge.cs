namespace Game.Modes;

/// <summary>Crossed blades: a plain fight.</summary>
public sealed class UITowerIconNormalStageChallenge() : UITowerBaseIconChallenge("tower-signs/normal");
