using Game.Data;

namespace Game.Battle;

/// <summary>Heals the wearer for kills of walking enemies.</summary>
public sealed class AssassinHelmetPassive() : KillHealPassive(
    ETag.EnemyGround,
    killAmount: new("[AssassinHelmet]Epic_KillAmount", "[AssassinHelmet]Legendary_KillAmount"),
    healHp: new("[AssassinHelmet]Epic_HealHp", "[AssassinHelmet]Legendary_HealHp"));
