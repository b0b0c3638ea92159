/*
 * Serves as a damage dealer that reports its own object and position.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>What a gun fires.</summary>
public abstract class BulletBase : Component, IDamageDealer
{
    public SceneObject GetTransform() => Object;

    public Vector2 GetDamagePosition() => Position;
}
