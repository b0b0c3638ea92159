using System.Numerics;

namespace Game.Battle;

/// <summary>Glides to a point, by a share of the remaining way in each fixed step. Walls do not stop it.</summary>
public sealed class DroneMoveHandler : MoveHandler
{
    private const float Arrived = 0.2f;

    private Vector2 destination;
    private float followSpeed;

    public override void MoveToPosition(Vector2 position, float followSpeed)
    {
        if (!IsMoving && Vector2.Distance(Position, destination) >= Arrived)
            (IsMoving, this.followSpeed) = (true, Math.Clamp(followSpeed, 0, 1));
        destination = position;
    }

    public override void Move(Vector2 moveDirection, float ratio = 1)
    {
    }

    public override void Stop() => IsMoving = false;

    protected override void OnFixedUpdate(float step)
    {
        if (!IsMoving || Character is not { IsDead: false, IsStun: false })
            return;

        if (Vector2.Distance(Position, destination) < Arrived)
            Stop();
        else
            Position = Vector2.Lerp(Position, destination, followSpeed);
    }
}
