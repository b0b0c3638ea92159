using System.Numerics;

namespace Game.Battle;

/// <summary>Looks for a wall or an edge ahead of a moving actor.</summary>
public sealed class WallProbe
{
    public Vector2 OffsetLeft { get; init; } = new(-2, 0);

    public Vector2 OffsetRight { get; init; } = new(2, 0);

    /// <summary>How far ahead the ground is tested.</summary>
    public float GroundCheckOffset { get; init; } = 1;

    public int WallMask { get; init; } = Steering.Obstacles;

    public bool DetectEdge { get; init; } = true;

    public bool FindsObstacle(ActorBase actor)
    {
        if (actor.MoveHandler is not { } mover)
            return false;

        Vector2 middle = actor.GetMidPos();
        Vector2 direction = mover.CurrentMove.Unit();
        return Steering.Touches(middle + (direction.X < 0 ? OffsetLeft : OffsetRight), Steering.ProbeRadius, WallMask)
            || (DetectEdge && mover.IsGrounded && Steering.IsEdge(middle + direction * GroundCheckOffset, WallMask));
    }
}
