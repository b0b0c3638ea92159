using Game.Data;

namespace Game.Battle;

/// <summary>Increases one stat of the wearer.</summary>
public abstract class StatPiecePassive(StatKey stat, TierValue bonus) : SetPiecePassive
{
    public override void Play() => AddToWearer(stat, new StatModifier(EStatMod.Flat, bonus.At(Rarity)));
}
