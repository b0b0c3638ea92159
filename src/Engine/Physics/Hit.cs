using System.Numerics;

namespace Engine;

/// <summary>The result of a ray or shape cast.</summary>
/// <param name="Collider">The collider that was hit.</param>
/// <param name="Point">The point on its edge.</param>
/// <param name="Normal">The normal of the side that was hit. If the cast began inside, the reversed direction of the cast.</param>
/// <param name="Distance">The distance to the hit. 0 if the cast began inside.</param>
public readonly record struct Hit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
