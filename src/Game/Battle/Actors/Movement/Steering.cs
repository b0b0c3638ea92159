using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>The probes and choices of direction that states, brains, state graphs and behaviour trees share.</summary>
public static class Steering
{
    /// <summary>What a walker turns back at, and what it can stand on.</summary>
    public const int Obstacles = Layers.Solid | Layers.Barrier;

    public const float ProbeRadius = 0.5f;

    private const float ProbePause = 0.1f;
    private const float EdgeDepth = 1.5f;
    private const float FreeRadius = 2;

    public static Vector2 RandomSide() => Dice.Value > 0.5f ? Vector2.UnitX : -Vector2.UnitX;

    public static Vector2 LastMoveOrRandom(MoveHandler mover) => mover.LastMove != Vector2.Zero ? mover.LastMove : RandomSide();

    public static Vector2 LastMoveOrRight(MoveHandler mover) => mover.LastMove != Vector2.Zero ? mover.LastMove : Vector2.UnitX;

    public static bool Touches(Vector2 centre, float radius, int mask) => Physics.CircleCast(centre, radius, Vector2.Zero, mask) != null;

    /// <summary>Whether there is no ground closely below a point.</summary>
    public static bool IsEdge(Vector2 point, int mask) => Physics.Ray(point, new Vector2(0, -EdgeDepth), mask) == null;

    /// <summary>Throttles a probe to ten times a second, and stamps the time when it is due.</summary>
    public static bool IsProbeDue(ref double lastProbe)
    {
        if (Clock.Now - lastProbe <= ProbePause)
            return false;

        lastProbe = Clock.Now;
        return true;
    }

    /// <summary>Moves and faces along a way that is at least as long as the stop distance. On a shorter one, the actor goes on as before.</summary>
    public static void Pursue(Character actor, Vector2 direction, float distanceStop)
    {
        if (actor.IsDead)
            return;

        if (direction.Length() < distanceStop)
        {
            actor.MoveHandler?.GoOn();
            return;
        }

        actor.SetFacing(direction.X);
        actor.MoveHandler?.Move(direction.Unit());
        actor.AnimationHandler?.SetRun();
    }

    /// <summary>Puts an actor that has left at the right side back at the left side.</summary>
    public static void WrapAround(ActorBase actor, float leftSide, float rightSide)
    {
        if (actor.Position.X > rightSide)
            actor.SetPosition(actor.Position with { X = leftSide });
    }

    /// <summary>A random point of a zone with room around it. The last candidate is taken whatever it is.</summary>
    public static Vector2 FindFreePoint(Vector2 centre, Vector2 size, int obstacles, int tries, Predicate<Vector2>? condition = null)
    {
        Vector2 point = centre;
        for (int i = 0; i < tries; i++)
        {
            point = centre + new Vector2(Dice.Range(-0.5f, 0.5f), Dice.Range(-0.5f, 0.5f)) * size;
            if (condition?.Invoke(point) != false && !Touches(point, FreeRadius, obstacles))
                break;
        }

        return point;
    }
}
