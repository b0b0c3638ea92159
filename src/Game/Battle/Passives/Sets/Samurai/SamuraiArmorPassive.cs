using Game.Data;

namespace Game.Battle;

/// <summary>Reduces the damage taken from all enemies except bosses.</summary>
public sealed class SamuraiArmorPassive() : DamageDecreasePassive(new("[SamuraiArmor]Epic_DmgDecrease", "[SamuraiArmor]Legendary_DmgDecrease"))
{
    protected override bool ProtectsFrom(ActorBase attacker) => !attacker.Tagger.HasTag(ETag.Boss);
}
