/*
 * Holds a number of charges that Play refills at each stage start and Block spends, one for each
 * hit on the wearer.
 */
namespace Game.Battle;

/// <summary>Makes the first hits on the wearer in each stage miss.</summary>
public sealed class BoneArmorPassive : SetPiecePassive
{
    private readonly TierValue immuneTimes = new("[BoneArmor]Epic_ImmuneTimes", "[BoneArmor]Legendary_ImmuneTimes");

    public int CurrentImmuneLeft { get; private set; }

    public override void Play() => CurrentImmuneLeft = (int)immuneTimes.At(Rarity);

    protected override void OnEnabled()
    {
        Listen(EventKey.StageStart, Play);
        Listen(EventKey.BeforeHit, Block);
    }

    private void Block(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        // With 2 charges, two hits miss and the third passes unchanged. Below Epic there are 0
        // charges, so hits keep their damage.
        if (defender != Caster || CurrentImmuneLeft < 1)
            return;

        CurrentImmuneLeft--;
        (hit.DamageType, hit.Value) = (EDamage.Missed, 0);
        ShowOnWearer(SetEffects.BoneBreak);
    }
}
