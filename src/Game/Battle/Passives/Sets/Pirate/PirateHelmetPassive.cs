using Game.Data;

namespace Game.Battle;

/// <summary>Increases the gold of a run.</summary>
public sealed class PirateHelmetPassive() : StatPiecePassive(StatKey.CoinMul, new("[PirateHelmet]Epic_CoinMul", "[PirateHelmet]Legendary_CoinMul"));
