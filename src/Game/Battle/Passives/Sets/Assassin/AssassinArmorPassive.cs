using Game.Data;

namespace Game.Battle;

/// <summary>The wearer dodges some hits.</summary>
public sealed class AssassinArmorPassive() : StatPiecePassive(StatKey.DodgeRate, new("[AssassinArmor]Epic_Dodge", "[AssassinArmor]Legendary_Dodge"));
