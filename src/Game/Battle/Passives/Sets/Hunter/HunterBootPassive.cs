namespace Game.Battle;

/// <summary>Gives the wearer a shield against hits from the front.</summary>
public sealed class HunterBootPassive : SetPiecePassive
{
    private readonly TierValue dmgDecrease = new("[HunterBoot]Epic_DmgDecrease", "[HunterBoot]Legendary_DmgDecrease");

    public override void Play()
    {
        if (IsEpic)
            Object.Add(ShieldObject.Create(Caster, dmgDecrease.At(Rarity)));
    }
}
