using Game.Data;

namespace Game.Battle;

/// <summary>Reduces the damage taken from flying enemies.</summary>
public sealed class HunterArmorPassive() : DamageDecreasePassive(new("[HunterArmor]Epic_DmgDecrease", "[HunterArmor]Legendary_DmgDecrease"))
{
    protected override bool ProtectsFrom(ActorBase attacker) => attacker.Tagger.HasTag(ETag.EnemyFly);
}
