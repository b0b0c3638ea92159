using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The hits of a boomerang.</summary>
public sealed class BoomerangInstantImpactHandler : InstantImpactHandler;
