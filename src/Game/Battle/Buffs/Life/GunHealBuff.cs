using Game.Data;

namespace Game.Battle;

/// <summary>Heals at every play and adds the damage modifier of its level.</summary>
public sealed class GunHealBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Hp, StatKey.Dmg];

    public override void Play()
    {
        float amount = GetHealAmount();
        Logger.Log($"[Buff] Gun Heal added after caster: {amount}");
        Caster.Heal((int)amount, quickEffect: true);
        Logger.Log($"Heal Current: {Caster.GetHealthPoint()}");
        AddToOwner(StatKey.Dmg);
    }
}
