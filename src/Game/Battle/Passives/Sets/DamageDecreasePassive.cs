namespace Game.Battle;

/// <summary>Reduces the damage that the wearer takes from certain attackers.</summary>
public abstract class DamageDecreasePassive(TierValue dmgDecrease) : SetPiecePassive
{
    protected abstract bool ProtectsFrom(ActorBase attacker);

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Weaken);

    private void Weaken(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (!IsEpic || defender != Caster || attacker == null || !ProtectsFrom(attacker))
            return;

        // The base value, because the hit's final value already includes its modifiers.
        hit.Damage.BaseValue *= 1 - dmgDecrease.At(Rarity);
        ShowOnWearer(SetEffects.Block);
    }
}
