using System.Numerics;

namespace Engine;

/// <summary>Notified when the body of its object hits a solid collider.</summary>
public interface IImpactListener
{
    /// <param name="other">What was hit.</param>
    /// <param name="normal">The side that was hit, away from it.</param>
    /// <param name="speed">How fast the two came together.</param>
    void OnImpact(Collider other, Vector2 normal, float speed);
}
