using Game.Data;

namespace Game.Battle;

/// <summary>Heals at the start of every stage.</summary>
public sealed class BandAidBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Hp];

    protected override void OnCreated() => Listen(EventKey.StageStart, () =>
    {
        float amount = GetHealAmount();
        Logger.Log($"[Buff] Band Aid added after caster: {amount}");
        Caster.Heal(amount);
    });
}
