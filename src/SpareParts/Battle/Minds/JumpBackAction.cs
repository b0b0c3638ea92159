/*
 * Acts once, when the state starts, and does nothing without a target or a move handler.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>Turns towards the target and leaps away from it.</summary>
public sealed class JumpBackAction(Vector2 jumpDirection, float jumpForce) : StateAction
{
    public override void OnStart(StateMachineHandler handler)
    {
        if (handler.Actor.FindClosestTarget() is not { } target || handler.Actor.MoveHandler is not { } mover)
            return;

        int away = target.GetPosition().X < handler.Position.X ? 1 : -1;
        // Squaring drops the sign, so only away picks the side: -2 with the target to the right
        // gives 4 * -1 = -4.
        Vector2 direction = jumpDirection with { X = jumpDirection.X * jumpDirection.X * away };
        mover.Move(new Vector2(-away, 1));
        mover.Jump(direction, jumpForce);
    }
}
