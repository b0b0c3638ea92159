using Game.Data;

namespace Game.Battle;

/// <summary>Gives hits a chance to be head shots.</summary>
public sealed class AssassinNecklacePassive() : StatPiecePassive(StatKey.HeadshotRate, new("[AssassinNecklace]Epic_Headshot", "[AssassinNecklace]Legendary_Headshot"));
