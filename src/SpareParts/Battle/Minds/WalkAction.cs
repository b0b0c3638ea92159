namespace Game.Battle;

/// <summary>Walks on the way the actor last went, or to a random side.</summary>
public sealed class WalkAction : InstantAction
{
    protected override void Act() => Actor.MoveHandler?.Move(Steering.LastMoveOrRandom(Actor.MoveHandler));
}
