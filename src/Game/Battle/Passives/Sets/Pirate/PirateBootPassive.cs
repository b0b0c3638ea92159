/*
 * Adds the Immune status to the wearer at each stage start and shows a sign when an attack meets
 * it. The reference in immunity links the two, so no sign appears while it has no value.
 */
namespace Game.Battle;

/// <summary>Makes the wearer immune for a while at the start of each stage.</summary>
public sealed class PirateBootPassive : SetPiecePassive
{
    private const double SecondsBetweenSigns = 0.3;

    private readonly TierValue immuneDuration = new("[PirateBoot]Epic_ImmuneDuration", "[PirateBoot]Legendary_ImmuneDuration");
    private Ref<BaseStatus> immunity;
    private double nextSign;

    public override void Remove()
    {
        // Ends the status together with the piece, whatever time it has left.
        immunity.Value?.SetDuration(0);
        base.Remove();
    }

    protected override void OnEnabled()
    {
        Listen(EventKey.StageStart, Protect);
        Listen(EventKey.ImmuneAttack, ShowBlock);
    }

    private void Protect()
    {
        if (!IsEpic || Caster.StatusEngine.AddStatus(Caster, EStatus.Immune, this) is not { } status)
            return;

        status.SetDuration(immuneDuration.At(Rarity));
        immunity = status.Ref();
    }

    private void ShowBlock(ActorBase? attacker, ActorBase defender)
    {
        // Limits the signs under rapid attacks: of attacks at 0, 0.1 and 0.35 seconds, the first
        // and third show one.
        if (defender != Caster || immunity.Value == null || Clock.Now < nextSign)
            return;

        nextSign = Clock.Now + SecondsBetweenSigns;
        ShowOnWearer(SetEffects.Block);
    }
}
