using System.Numerics;
using Game.Battle;

namespace Play;

/// <summary>Steers the hero along the routes of a map, over ledges, drops and jump pads.</summary>
internal sealed class Navigator(Map map)
{
    private const float WallRest = 0.3f;
    private const float Tolerance = 0.16f;
    private const float LongestLeg = 4;

    /// <summary>A walk without progress for so long ends at something that the routes do not know, such as the rim of a shallow pit.</summary>
    private const double LongestHalt = 1;

    /// <summary>A jump that has not begun after this time was pressed while the hero could not jump.</summary>
    private const float LongestTakeOff = 0.2f;

    /// <summary>No jump of the hero's own starts this fast.</summary>
    private const float PadSpeed = 25;

    private Leg? leg;
    private double legStart;
    private float legStartX;
    private double jumpedAt;
    private int jumps;
    private bool hasLeftGround;
    private bool isJumpDown;
    private bool wasLaunched;

    /// <summary>Forgets the current leg, because something else has moved the hero.</summary>
    public void Reset() => leg = null;

    public Steering GoTo(ActorBase hero, Vector2 goal)
    {
        // With the card for climbing, a hero who lands beside a wall holds it at once and does not count as grounded.
        bool isGrounded = hero.MoveHandler!.IsGrounded || hero.MoveHandler.IsClimbing && hero.GetBody().Ground != null;
        bool isLaunched = hero.GetBody().Velocity.Y > PadSpeed;
        if (isLaunched && !wasLaunched && NearestPad(hero) is { } pad)
            Plan(pad, goal);
        else if (isGrounded && IsLegOver(hero))
            Plan(FootHold(hero), goal);
        wasLaunched = isLaunched;

        hasLeftGround |= !isGrounded;
        Steering steering = leg is { } current ? Follow(hero, current) : new Steering(Towards(hero, goal.X));
        isJumpDown = steering.Jump;
        return steering;
    }

    private static int Towards(ActorBase hero, float x) => MathF.Abs(x - hero.Position.X) <= Tolerance ? 0 : MathF.Sign(x - hero.Position.X);

    /// <summary>On a stair the hero can be above the next step while its heel still rests on the last one.</summary>
    private static bool HangsOverGoal(ActorBase hero, Leg walk) =>
        hero.MoveHandler!.IsGrounded && Towards(hero, walk.To.X) == 0 && hero.Position.Y - walk.To.Y > 0.5f;

    private bool IsLegOver(ActorBase hero) =>
        leg is not { } current || hasLeftGround || Clock.Now - legStart > LongestLeg || (jumps > 0 && Clock.Now - jumpedAt > LongestTakeOff)
        || (current.Kind == ELeg.Walk && Towards(hero, current.To.X) == 0 && MathF.Abs(hero.Position.Y - current.To.Y) < 0.5f);

    /// <summary>Only the first leg is kept: the route is found anew after each.</summary>
    private void Plan(Vector2 from, Vector2 goal)
    {
        leg = map.Routes.Find(from, goal) is [Leg first, ..] ? first : null;
        (legStart, legStartX, jumps, hasLeftGround) = (Clock.Now, from.X, 0, false);
    }

    private Vector2? NearestPad(ActorBase hero) =>
        map.Layout.CellsOf(ERoomObject.JumpPad).Select(cell => (Vector2?)map.Layout.FootOf(cell)).MinBy(pad => Vector2.Distance(pad!.Value, hero.Position));

    /// <summary>On the very edge of a ledge the hero's middle hangs over the drop, but the route starts on the ledge.</summary>
    private Vector2 FootHold(ActorBase hero) => !map.Routes.CanStandAt(map.Layout.CellAt(hero.Position)) && hero.GetBody().Ground is { Bounds: var ground }
        ? hero.Position with { X = MathF.Min(MathF.Max(hero.Position.X, ground.Left + 0.3f), ground.Right - 0.3f) }
        : hero.Position;

    private Steering Follow(ActorBase hero, Leg current)
    {
        if (hero.MoveHandler!.IsClimbing)
            return LeaveWall(hero, current);

        bool isAtStart = jumps == 0 && !hasLeftGround;
        if (current.Kind == ELeg.Walk)
        {
            bool isHalted = Clock.Now - legStart > LongestHalt && MathF.Abs(hero.Position.X - legStartX) < Tolerance;
            return new Steering(HangsOverGoal(hero, current) ? MathF.Sign(current.To.X - current.From.X) : Towards(hero, current.To.X), Jump: isHalted);
        }

        if (isAtStart && hero.MoveHandler!.IsGrounded && Towards(hero, current.From.X) is not 0 and var direction)
            return new Steering(direction);
        if (current.Kind == ELeg.Drop)
            return new Steering(isAtStart ? 0 : Towards(hero, current.To.X), Drop: isAtStart);

        return new Steering(Towards(hero, current.To.X), WantsJumpKey(hero, current.Kind));
    }

    /// <summary>Jumps on from a wall that the hero holds, or lets go if the way leads down or an overhang stops him.</summary>
    private Steering LeaveWall(ActorBase hero, Leg current)
    {
        if (current.Kind == ELeg.Drop || Clock.Now - legStart > LongestLeg)
            return new Steering(0);

        // A press during the pause between two jumps would be released before it counts, and give only a hop.
        jumps = 1;
        return new Steering(Towards(hero, current.To.X), Jump: !isJumpDown && Clock.Now - hero.MoveHandler!.LastJump > WallRest);
    }

    /// <summary>Holds the key while the hero rises, and presses it anew at the highest point.</summary>
    private bool WantsJumpKey(ActorBase hero, ELeg kind)
    {
        bool isRising = hero.GetBody().Velocity.Y > 0;
        if (isJumpDown && jumps > 0)
            return isRising || !hasLeftGround;

        int wanted = kind switch { ELeg.Jump or ELeg.PadJump => 1, ELeg.DoubleJump => 2, _ => 0 };
        if (isJumpDown || jumps >= wanted || (isRising && hasLeftGround) || (kind == ELeg.PadJump && !hasLeftGround))
            return false;

        (jumps, jumpedAt) = (jumps + 1, Clock.Now);
        return true;
    }
}
