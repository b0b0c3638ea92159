/*
 * Adds one flat bonus to the HealMul stat, with the same value for Epic and Legendary.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Increases all healing of the wearer.</summary>
public sealed class BoneHelmetPassive : SetPiecePassive
{
    private readonly ValueConfigSearch epicHealMulAdd = new("[BoneHelmet]Epic_HealMulAdd");

    public override void Play()
    {
        if (IsEpic)
            AddToWearer(StatKey.HealMul, new StatModifier(EStatMod.Flat, epicHealMulAdd.FloatValue));
    }
}
