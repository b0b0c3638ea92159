using Game.Data;

namespace Game.Battle;

// These heroes have for good what others get from a card.

/// <summary>Does nothing.</summary>
public sealed class NormalCatPassive : AbstractBuff;

/// <summary>Hits poison.</summary>
public sealed class PoisonCatPassive() : DamageOverTimeBuff(
    EStatus.Poison, new ValueConfigSearch("Buff_PoisonCatAttack_Duration"), new ValueConfigSearch("Buff_PoisonCatAttack_Tickrate"));

/// <summary>Dodges and holds on to walls, as the table row says.</summary>
public sealed class NinjaCatPassive : PassiveBuff;

/// <summary>One revive a run.</summary>
public sealed class AngelCatPassive : AngelWhisperBuff;

/// <summary>Heals for every kill.</summary>
public sealed class EvilCatPassive : LifeStealBuff;
