namespace Game.Battle;

/// <summary>The wood boss's plain burst.</summary>
public sealed class BG_WoodSkill2 : RangeShotTask;
