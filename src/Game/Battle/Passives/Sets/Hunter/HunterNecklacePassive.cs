/*
 * Makes a hit of the wearer critical once readyAt has passed, then moves readyAt one cooldown
 * ahead. Hits in between neither become critical here nor prolong the wait, and a new stage clears
 * it.
 */
namespace Game.Battle;

/// <summary>Makes the wearer's next hit critical every few seconds.</summary>
public sealed class HunterNecklacePassive : SetPiecePassive
{
    private readonly TierValue cooldown = new("[HunterNecklace]Epic_Cooldown", "[HunterNecklace]Legendary_Cooldown");
    private double readyAt;

    protected override void OnEnabled()
    {
        Listen(EventKey.StageStart, () => readyAt = 0);
        Listen(EventKey.BeforeHit, MakeCritical);
    }

    private void MakeCritical(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (!IsEpic || attacker != Caster || Clock.Now < readyAt)
            return;

        hit.IsCrit = true;
        readyAt = Clock.Now + cooldown.At(Rarity);
    }
}
