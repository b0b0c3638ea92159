using System.Numerics;

namespace Engine;

/// <summary>Where a ray or a moved shape met a collider.</summary>
/// <param name="Collider">What was met.</param>
/// <param name="Point">The point on its edge.</param>
/// <param name="Normal">Away from its side; against the way if the way began inside.</param>
/// <param name="Distance">How far the ray or shape had gone; 0 if it began inside.</param>
public readonly record struct Hit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
