namespace Game.Battle;

/// <summary>Stops the actor's move handler.</summary>
public sealed class StopMovementAction : InstantAction
{
    protected override void Act() => Actor.MoveHandler?.Stop();
}
