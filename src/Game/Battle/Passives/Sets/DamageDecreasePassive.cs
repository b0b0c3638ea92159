namespace Game.Battle;

/// <summary>Weakens the hits of some attackers on the wearer.</summary>
public abstract class DamageDecreasePassive(TierValue dmgDecrease) : SetPiecePassive
{
    protected abstract bool ProtectsFrom(ActorBase attacker);

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Weaken);

    private void Weaken(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (!IsEpic || defender != Caster || attacker == null || !ProtectsFrom(attacker))
            return;

        // The base, since the hit's value holds its modifiers already.
        hit.Damage.BaseValue *= 1 - dmgDecrease.At(Rarity);
        ShowOnWearer(SetEffects.Block);
    }
}
