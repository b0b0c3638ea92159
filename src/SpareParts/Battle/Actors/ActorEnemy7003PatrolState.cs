using System.Numerics;

namespace Game.Battle;

/// <summary>Crosses the room to the right for ever, and comes back in at the left side.</summary>
public sealed class ActorEnemy7003PatrolState : BaseState
{
    public required float LeftSide { get; init; }

    public required float RightSide { get; init; }

    public override void Enter()
    {
        base.Enter();
        Mover.Move(Vector2.UnitX);
        Character.AnimationHandler?.SetRun();
    }

    public override void Execute() => Steering.WrapAround(Character, LeftSide, RightSide);
}
