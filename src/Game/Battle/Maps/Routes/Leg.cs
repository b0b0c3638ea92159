using System.Numerics;

namespace Game.Battle;

/// <summary>One move of a route. Both ends are positions of the hero's feet.</summary>
/// <param name="Cost">The seconds it takes, plus a penalty for every hazard on the way.</param>
public readonly record struct Leg(ELeg Kind, Vector2 From, Vector2 To, float Cost);
