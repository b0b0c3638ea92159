using Game.Data;

namespace Game.Battle;

/// <summary>The frame and the colours of each class of cards.</summary>
public readonly record struct CardStyle(string Border, Color Window, Color Light)
{
    private static readonly CardStyle BaseStat = new("ui-kit-3/card.BaseStat", Color.Hex("B0551F"), Color.Hex("FFDB6B"));
    private static readonly CardStyle Element = new("ui-kit-3/card.Element", Color.Hex("8A2350"), Color.Hex("FF9A87"));
    private static readonly CardStyle Poison = Element with { Window = Color.Hex("3F5A24"), Light = Color.Hex("C4EC7E") };
    private static readonly CardStyle Frost = Element with { Window = Color.Hex("233F94"), Light = Color.Hex("8EC8FF") };
    private static readonly CardStyle Utility = new("ui-kit-3/card.Utility", Color.Hex("146C80"), Color.Hex("7DEBD0"));
    private static readonly CardStyle Heal = new("ui-kit-3/card.Heal", Color.Hex("28724F"), Color.Hex("D9FFB0"));

    public static CardStyle Of(BuffEntity card) => card.Classify switch
    {
        EBuffClassify.Element when card.Type is EBuff.PoisonAttack or EBuff.PoisonImprove => Poison,
        EBuffClassify.Element when card.Type is EBuff.FreezeAttack or EBuff.FrozenImprove or EBuff.IceBullet or EBuff.IceMeteor or EBuff.IceShadow => Frost,
        EBuffClassify.Element => Element,
        EBuffClassify.Utility => Utility,
        EBuffClassify.Heal => Heal,
        _ => BaseStat,
    };
}
