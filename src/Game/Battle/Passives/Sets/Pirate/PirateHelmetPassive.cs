using Game.Data;

namespace Game.Battle;

/// <summary>A run pays more gold.</summary>
public sealed class PirateHelmetPassive() : StatPiecePassive(StatKey.CoinMul, new("[PirateHelmet]Epic_CoinMul", "[PirateHelmet]Legendary_CoinMul"));
