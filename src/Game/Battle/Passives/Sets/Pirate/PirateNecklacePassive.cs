using Game.Data;

namespace Game.Battle;

/// <summary>Increases the damage against ordinary enemies. The Legendary bonus is added to the Epic one.</summary>
public sealed class PirateNecklacePassive : SetPiecePassive
{
    private readonly ValueConfigSearch epicDmgExtra = new("[PirateNecklace]Epic_DmgExtra");
    private readonly ValueConfigSearch legendaryDmgExtra = new("[PirateNecklace]Legendary_DmgExtra");

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Strengthen);

    private void Strengthen(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (IsEpic && attacker == Caster && defender.IsOrdinaryEnemy)
            hit.AddModifier(new StatModifier(EStatMod.PercentAdd, epicDmgExtra.FloatValue + (IsLegendary ? legendaryDmgExtra.FloatValue : 0)));
    }
}
