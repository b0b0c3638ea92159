namespace Game.Battle;

/// <summary>The turning cross of warning lines.</summary>
public sealed class Boss30Skill3LaserPredict : SpokeRing<LineSimpleControl>;
