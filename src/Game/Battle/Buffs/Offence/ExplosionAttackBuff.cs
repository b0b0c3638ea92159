namespace Game.Battle;

/// <summary>A card without an effect. It is never offered, but saves may name it.</summary>
public sealed class ExplosionAttackBuff : AbstractBuff;
