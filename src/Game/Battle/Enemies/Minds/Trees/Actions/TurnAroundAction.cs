namespace Game.Battle;

/// <summary>Stops looking at anything and moves the opposite way.</summary>
public sealed class TurnAroundAction : InstantAction
{
    protected override void Act()
    {
        (Actor as Character)?.SetLookDirection(0, 0);
        if (Actor.MoveHandler is { } mover)
            mover.Move(-(mover.IsMoving ? mover.CurrentMove : mover.LastMove).Unit());
    }
}
