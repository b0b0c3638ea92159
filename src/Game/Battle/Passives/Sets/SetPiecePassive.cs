using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The rule of an armour, helmet, pair of boots or necklace. It begins at Epic; the pieces of a set do not add up to anything.</summary>
public abstract class SetPiecePassive : BaseEquipmentPassive
{
    /// <summary>Heals by a share of the maximum health, raised by the wearer's healing bonus.</summary>
    /// <returns>The amount.</returns>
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
