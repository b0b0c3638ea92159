namespace Game.Battle;

/// <summary>Bamboom: the wood boss's plain burst.</summary>
public sealed class BG_WoodSkill2 : RangeShotTask;
