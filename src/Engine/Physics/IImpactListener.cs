using System.Numerics;

namespace Engine;

/// <summary>Hears when the body of its own object runs or falls against something solid.</summary>
public interface IImpactListener
{
    /// <param name="other">What was hit.</param>
    /// <param name="normal">The side that was hit, away from it.</param>
    /// <param name="speed">How fast the two came together.</param>
    void OnImpact(Collider other, Vector2 normal, float speed);
}
