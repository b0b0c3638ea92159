using Game.Data;

namespace Game.Battle;

/// <summary>Heals the wearer after a number of kills of one kind of enemy. The count is kept for the whole battle.</summary>
public abstract class KillHealPassive(ETag kind, TierValue killAmount, TierValue healHp) : SetPiecePassive
{
    private int currentKill;

    protected override void OnEnabled() => Listen(EventKey.KilledBy, Count);

    private void Count(ActorBase? attacker, ActorBase defender)
    {
        if (!IsEpic || attacker != Caster || !defender.Tagger.HasTag(kind) || ++currentKill != (int)killAmount.At(Rarity))
            return;

        currentKill = 0;
        HealByShare(healHp.At(Rarity));
    }
}
