using Game.Data;

namespace Game.Battle;

// Passives that give a hero the effect of a card.

/// <summary>Does nothing.</summary>
public sealed class NormalCatPassive : AbstractBuff;

/// <summary>Poisons enemies that are hit.</summary>
public sealed class PoisonCatPassive() : DamageOverTimeBuff(
    EStatus.Poison, new ValueConfigSearch("Buff_PoisonCatAttack_Duration"), new ValueConfigSearch("Buff_PoisonCatAttack_Tickrate"));

/// <summary>Dodges hits and clings to walls; the values are in the table.</summary>
public sealed class NinjaCatPassive : PassiveBuff;

/// <summary>Gives one revive per run.</summary>
public sealed class AngelCatPassive : AngelWhisperBuff;

/// <summary>Heals for each kill.</summary>
public sealed class EvilCatPassive : LifeStealBuff;
