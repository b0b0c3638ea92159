using System.Numerics;

namespace Engine;

/// <summary>Notified when the body of its object hits a solid collider.</summary>
public interface IImpactListener
{
    /// <param name="other">The collider that was hit.</param>
    /// <param name="normal">The normal of the side that was hit.</param>
    /// <param name="speed">The relative speed of both.</param>
    void OnImpact(Collider other, Vector2 normal, float speed);
}
