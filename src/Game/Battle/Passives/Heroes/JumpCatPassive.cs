using Game.Data;

namespace Game.Battle;

/// <summary>Gives the hero one more jump in the air.</summary>
public sealed class JumpCatPassive : AbstractBuff
{
    public override void Play() => Caster.Stats.AddModifier(StatKey.JumpCount, new StatModifier(EStatMod.Flat, 1), this);
}
