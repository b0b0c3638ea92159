using System.Numerics;

namespace Game.Battle;

/// <summary>Crosses the room to the right for ever, and comes back in at the left side.</summary>
public sealed class Enemy7003Patrol : CharacterBehaviour
{
    public required float LeftSide { get; init; }

    public required float RightSide { get; init; }

    public override void OnActive(ActorBase actor)
    {
        Active = true;
        actor.MoveHandler?.Move(Vector2.UnitX);
    }

    public override void OnUpdate(ActorBase actor) => Steering.WrapAround(actor, LeftSide, RightSide);
}
