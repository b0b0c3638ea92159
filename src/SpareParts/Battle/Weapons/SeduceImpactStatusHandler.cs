/*
 * Runs the behaviour of SlowImpactStatusHandler under the Seduce status.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

public sealed class SeduceImpactStatusHandler() : SlowImpactStatusHandler(EStatus.Seduce);
