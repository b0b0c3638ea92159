/*
 * Counts the wearer's hits and strengthens the one that completes the count, before its damage is
 * dealt.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Multiplies the damage of every n-th hit. The count is kept for the whole battle.</summary>
public sealed class SamuraiNecklacePassive : SetPiecePassive
{
    private readonly TierValue shotCount = new("[SamuraiNecklace]Epic_ShotCount", "[SamuraiNecklace]Legendary_ShotCount");
    private readonly TierValue dmgExtra = new("[SamuraiNecklace]Epic_DmgExtra", "[SamuraiNecklace]Legendary_DmgExtra");
    private int shotCurrent;

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Count);

    private void Count(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        // The order of the tests matters: the counter rises only for the wearer's own hits from
        // Epic on. With a count of 4, three hits return here and the fourth goes on and resets it.
        if (!IsEpic || attacker != Caster || ++shotCurrent != (int)shotCount.At(Rarity))
            return;

        shotCurrent = 0;
        hit.AddModifier(new StatModifier(EStatMod.PercentAdd, dmgExtra.At(Rarity)));
        GameObjectSpawner.Get<EffectAbstract>(SetEffects.Strike).Active(defender.GetMidPos());
    }
}
