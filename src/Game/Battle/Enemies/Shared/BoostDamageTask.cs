using Game.Data;

namespace Game.Battle;

/// <summary>Multiplies the caster's damage, and with it that of its body. It never completes, so it runs beside another step.</summary>
public sealed class BoostDamageTask(ValueConfigSearch factor) : SkillTask
{
    protected override async Task Act()
    {
        using (Caster.Stats.Modify(StatKey.Dmg, EStatMod.PercentMul, factor.For(Caster) - 1, this))
            await UntilEnded();
    }
}
