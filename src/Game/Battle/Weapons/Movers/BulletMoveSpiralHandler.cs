using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Flies out, circles the place from which it came, then flies on.</summary>
public sealed class BulletMoveSpiralHandler : BulletMoveHandler
{
    private Vector2 startPoint;
    private float rotation;

    /// <summary>How far out it circles.</summary>
    public float RotateOffset { get; init; } = 1;

    /// <summary>1 turns to the left, -1 to the right.</summary>
    public float Direction { get; set; } = 1;

    /// <summary>Degrees after which it flies on. Whoever launches it says so when it sets out.</summary>
    public int TargetRotation { get; set; } = 360;

    /// <summary>Degrees a second.</summary>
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
