namespace Game.Battle;

/// <summary>The turning cross of beams.</summary>
public sealed class Boss30Skill3CircleLasers : SpokeRing<LaserObject>;
