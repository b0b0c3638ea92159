using Game.Data;

namespace Game.Battle;

/// <summary>Heals the wearer for kills of flying enemies.</summary>
public sealed class HunterHelmetPassive() : KillHealPassive(
    ETag.EnemyFly,
    killAmount: new("[HunterHelmet]Epic_KillAmount", "[HunterHelmet]Legendary_KillAmount"),
    healHp: new("[HunterHelmet]Epic_HealHp", "[HunterHelmet]Legendary_HealHp"));
