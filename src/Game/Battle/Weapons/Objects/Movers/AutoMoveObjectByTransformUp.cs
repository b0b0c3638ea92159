using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Moves along the object's up direction in its parent's space, so the bullets of a turning ring keep their places in it.</summary>
public sealed class AutoMoveObjectByTransformUp : AutoMoveObjectDirect
{
    private Vector2 up;

    public override void Move()
    {
        base.Move();
        up = GameUtility.RotationToVector(Object.LocalRotation + 90);
    }

    protected override void Step(float speed, float step) => Object.LocalPosition += up * (speed * GameTime.Delta);
}
