using Game.Data;

namespace Game.Battle;

/// <summary>Gives the wearer a shield at the start of each stage. It absorbs hits until it breaks or its time is up.</summary>
public sealed class PirateArmorPassive : SetPiecePassive
{
    private readonly TierValue share = new("[PirateArmor]Epic_VirtualHp", "[PirateArmor]Legendary_VirtualHp");
    private readonly TierValue durationVirtualHp = new("[PirateArmor]Epic_Duration", "[PirateArmor]Legendary_Duration");
    private int virtualHp;

    /// <summary>0 while there is no shield.</summary>
    public float CurrentDuration { get; private set; }

    /// <summary>The remaining share of the shield.</summary>
    public float Strength => CurrentDuration > 0 ? (Caster.HealthHandler?.GetArmor() ?? 0) / virtualHp : 0;

    public override void Play() => virtualHp = (int)(share.At(Rarity) * Caster.GetStatValue(StatKey.Hp));

    public override void OnUpdate()
    {
        if (CurrentDuration <= 0)
            return;

        if (Strength > 0 && CurrentDuration > TimeKeeper.Step)
        {
            CurrentDuration -= TimeKeeper.Step;
            return;
        }

        Lower();
        ShowOnWearer(SetEffects.ShieldBreak);
    }

    protected override void OnEnabled() => Listen(EventKey.StageStart, Raise);

    protected override void OnDisabled() => Lower();

    private void Raise()
    {
        CurrentDuration = virtualHp > 0 ? durationVirtualHp.At(Rarity) : 0;
        if (CurrentDuration <= 0)
            return;

        Caster.HealthHandler?.SetArmor(virtualHp);
        ShowOnWearer(SetEffects.ShieldUp);
    }

    private void Lower()
    {
        if (CurrentDuration > 0)
            Caster.HealthHandler?.ResetArmor();
        CurrentDuration = 0;
    }
}
