using System.Numerics;
using Game.Battle;

namespace Play;

/// <summary>Plays each possible move a moment ahead and picks the safest one when the planned move would be hit.</summary>
internal sealed class Dodger(Map map, Dangers dangers)
{
    /// <summary>The seconds that it looks ahead.</summary>
    public const float Horizon = Step * Steps;

    private const float Step = 0.06f;
    private const int Steps = 11;
    private const float Margin = 0.55f;
    private const float JumpSpeed = 22;
    private const float Gravity = 44;
    private const float FallFactor = 1.5f;
    private const float Drag = 2;

    /// <summary>Makes the bot stay on the ground when a jump is no safer.</summary>
    private const float JumpCost = 0.02f;

    /// <summary>Makes it jump over what blocks its way instead of waiting in front of it.</summary>
    private const float DetourCost = 0.05f;

    private static readonly Vector2 Knees = new(0, 0.45f);
    private static readonly Vector2 Head = new(0, 1.25f);
    private static readonly int[] Directions = [0, -1, 1];

    /// <returns>Null if the planned move is safe, or no other is safer.</returns>
    public Steering? Evade(ActorBase hero, Steering planned)
    {
        if (dangers.IsEmpty)
            return null;

        MoveHandler move = hero.MoveHandler!;
        float least = RiskOf(hero, planned.Direction, planned.Jump && move.IsGrounded, float.PositiveInfinity);
        bool canJump = move.IsGrounded || (move.JumpIndex < move.MaxJump && hero.GetBody().Velocity.Y <= 0);
        Steering? best = null;

        for (int option = 0; option < (canJump ? 6 : 3) && least > 0; option++)
        {
            Steering steering = new(Directions[option % 3], Jump: option >= 3);
            float cost = (steering.Jump ? JumpCost : 0) + (steering.Direction == planned.Direction ? 0 : DetourCost);
            float risk = RiskOf(hero, steering.Direction, steering.Jump, least) + cost;
            if (risk < least)
                (least, best) = (risk, steering);
        }

        return best;
    }

    /// <summary>Near misses count too, and early ones more than late ones.</summary>
    /// <param name="limit">A move with more risk is out of the question, however it ends.</param>
    private float RiskOf(ActorBase hero, int direction, bool jumps, float limit)
    {
        Vector2 feet = hero.Position;
        float run = direction * hero.MoveHandler!.MoveSpeed * Step;
        float rise = jumps ? JumpSpeed : hero.GetBody().Velocity.Y;
        float risk = 0;

        for (int step = 1; step <= Steps && risk <= limit; step++)
        {
            Vector2 ahead = feet + new Vector2(run + direction * 0.35f, 0);
            if (!map.IsSolid(ahead + Knees) && !map.IsSolid(ahead + Head))
                feet.X += run;
            rise = Fall(ref feet, rise);

            float distance = MathF.Min(dangers.DistanceTo(feet + Knees, step * Step), dangers.DistanceTo(feet + Head, step * Step));
            risk += MathF.Max(Margin - distance, 0) * (Steps + 2 - step) / Steps;
        }

        return risk;
    }

    private float Fall(ref Vector2 feet, float rise)
    {
        rise = (rise - Gravity * (rise < 0 ? FallFactor : 1) * Step) / (1 + Drag * Step);
        Vector2 offset = new(0, rise * Step);
        if (rise < 0 && Physics.Ray(feet + new Vector2(0, 0.05f), offset - new Vector2(0, 0.05f)) is { } ground)
        {
            feet.Y = MathF.Min(feet.Y, ground.Point.Y);
            return 0;
        }

        if (rise > 0 && map.IsSolid(feet + offset + new Vector2(0, 1.75f)))
            return 0;

        feet += offset;
        return rise;
    }
}
