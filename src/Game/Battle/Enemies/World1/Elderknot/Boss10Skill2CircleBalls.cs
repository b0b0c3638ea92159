namespace Game.Battle;

/// <summary>Elderknot: places the balls of one strum on a circle. It returns to its pool after the last of them.</summary>
public sealed class Boss10Skill2CircleBalls : ObjectSpawnAmountCircle<Boss10Skill2BallObject>;
