using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Moves along the object's up direction in its parent's space, so the bullets of a turning ring keep their places in it.</summary>
public sealed class AutoMoveObjectByTransformUp : AutoMoveObjectDirect
{
    private Vector2 direction;

    /// <summary>Degrees from the object's right direction: 90 is up, and 0 sends the bullet of a ring straight outwards.</summary>
    public float Heading { get; init; } = 90;

    public override void Move()
    {
        base.Move();
        direction = GameUtility.RotationToVector(Object.LocalRotation + Heading);
    }

    protected override void Step(float speed, float step) => Object.LocalPosition += direction * (speed * GameTime.Delta);
}
