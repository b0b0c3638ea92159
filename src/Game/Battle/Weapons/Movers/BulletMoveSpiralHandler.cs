using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Flies outwards, circles its starting point, then flies on in a straight line.</summary>
public sealed class BulletMoveSpiralHandler : BulletMoveHandler
{
    private Vector2 startPoint;
    private float rotation;

    /// <summary>The radius of the circle.</summary>
    public float RotateOffset { get; init; } = 1;

    /// <summary>1 turns to the left, -1 to the right.</summary>
    public float Direction { get; set; } = 1;

    /// <summary>The degrees that it circles. The weapon sets them when the bullet starts.</summary>
    public int TargetRotation { get; set; } = 360;

    /// <summary>Degrees per second.</summary>
    public float RotateSpeed { get; set; } = 180;

    public override void Move(Stat speed, Vector2 direction)
    {
        Messenger.Broadcast(EventKey.OnBulletMove, this);
        base.Move(speed, direction);
        (startPoint, rotation) = (Position, 0);
    }

    public override void OnUpdate()
    {
        Vector2 arm = Position - startPoint;
        if (arm.Length() < RotateOffset || rotation > TargetRotation)
        {
            Position += Way.Unit() * (Speed?.Value ?? 0) * StepTime;
            return;
        }

        float turn = RotateSpeed * Direction * StepTime;
        Position = startPoint + arm.Rotated(turn);
        Object.LocalRotation += turn;
        rotation += MathF.Abs(turn);
    }
}
