using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The passive of an armour, helmet, pair of boots or necklace, active from Epic on. A full set has no bonus.</summary>
public abstract class SetPiecePassive : BaseEquipmentPassive
{
    /// <summary>Heals the wearer by a share of the maximum health, increased by the healing bonus.</summary>
    /// <returns>The healed amount.</returns>
    protected int HealByShare(float share)
    {
        int amount = (int)((Caster.HealthHandler?.GetMaxHP() ?? 0) * (share + (Caster.GetStatValue(StatKey.HealMul) - 1)));
        if (amount > 0)
            Caster.Heal(amount);
        return amount;
    }

    /// <summary>Shows an effect that follows the wearer.</summary>
    protected EffectAbstract ShowOnWearer(string effect) =>
        GameObjectSpawner.Get<EffectAbstract>(effect).Active(Caster.GetMidPos()).SetParent(Caster.Object);
}
