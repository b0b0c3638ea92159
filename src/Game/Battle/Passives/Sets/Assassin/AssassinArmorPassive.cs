using Game.Data;

namespace Game.Battle;

/// <summary>Gives the wearer a chance to dodge hits.</summary>
public sealed class AssassinArmorPassive() : StatPiecePassive(StatKey.DodgeRate, new("[AssassinArmor]Epic_Dodge", "[AssassinArmor]Legendary_Dodge"));
