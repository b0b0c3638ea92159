using System.Numerics;

namespace Game.Battle;

/// <summary>Flies in any direction.</summary>
public sealed class AirMoveHandler : MoveHandler
{
    public override void Move(Vector2 moveDirection, float ratio = 1)
    {
        if (Locked || MoveSpeed == 0)
            return;

        Vector2 direction = moveDirection.Unit();
        if (!IsMoving)
            Character?.AnimationHandler?.SetRun();
        FaceWay(direction);
        IsMoving = true;
        Remember(direction * MoveSpeed * ratio);
    }

    public override void Stop()
    {
        if (!IsMoving)
            return;

        IsMoving = false;
        LastMove = CurrentMove;
        CurrentMove = Body.Velocity = Vector2.Zero;
        if (Character is { IsDead: false } character)
            character.AnimationHandler?.SetIdle();
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Locked || IsBodyLocked)
            Body.Velocity = Vector2.Zero;
        else if (Character is { IsDead: false, IsStun: false })
            Body.Velocity = PossibleMove * SpeedMultiply * (UnscaledTime ? 1 : GameTime.TIME_SCALE);
    }
}
