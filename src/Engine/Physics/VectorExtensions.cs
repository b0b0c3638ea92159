using System.Numerics;

namespace Engine;

/// <summary>Vector arithmetic that <see cref="Vector2"/> lacks.</summary>
public static class VectorExtensions
{
    private const float ShortestSquared = 1e-10f;

    extension(Vector2 vector)
    {
        /// <summary>The unit vector with the same direction, or zero for a vector that is too short.</summary>
        public Vector2 Unit() => vector.LengthSquared() <= ShortestSquared ? Vector2.Zero : Vector2.Normalize(vector);

        /// <summary>The vector rotated counter-clockwise.</summary>
        public Vector2 Rotated(float degrees) => Vector2.Transform(vector, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
    }
}
