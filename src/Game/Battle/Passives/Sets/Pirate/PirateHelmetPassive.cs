using Game.Data;

namespace Game.Battle;

/// <summary>Coins are worth more.</summary>
public sealed class PirateHelmetPassive() : StatPiecePassive(StatKey.CoinMul, new("[PirateHelmet]Epic_CoinMul", "[PirateHelmet]Legendary_CoinMul"));
