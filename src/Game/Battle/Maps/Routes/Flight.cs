using System.Numerics;

namespace Game.Battle;

/// <summary>
/// Simulates one move of the hero on the cells of a map. The hero is a little wider, slower and weaker than in the game,
/// so that a move which works here needs no perfect timing there.
/// </summary>
internal sealed class Flight(MapLayout layout, float padSpeed)
{
    private const float Step = TimeKeeper.Step;
    private const float MaxSeconds = 3;
    private const float HalfWidth = 0.4f;
    private const float BodyHeight = 1.8f;
    private const float RunSpeed = 6.2f;
    private const float JumpSpeed = 22.6f;

    /// <summary>The hero cannot jump again sooner, which matters under a low ceiling.</summary>
    private const float JumpPause = 0.3f;

    private const float Gravity = 9.81f * 4.5f;
    private const float FallFactor = 1.5f;
    private const float Drag = 2;
    private const float Skin = 0.01f;

    /// <summary>In seconds of detour: a route passes an urchin or a fire pit only if there is no reasonable other way.</summary>
    private const float StingPenalty = 8;

    private const float StingReach = 1.1f;

    private readonly MapCell[] pads = [.. layout.CellsOf(ERoomObject.JumpPad)];
    private readonly Vector2[] hazards =
        [.. layout.CellsOf(ERoomObject.Urchin).Concat(layout.CellsOf(ERoomObject.FirePit)).Select(cell => layout.FootOf(cell) + new Vector2(0, 0.5f))];

    public bool HasPad(MapCell cell) => pads.Contains(cell);

    /// <summary>The move as a leg, or null if it ends anywhere but on the target.</summary>
    public Leg? Try(ELeg kind, MapCell from, MapCell to)
    {
        Vector2 feet = layout.FootOf(from);
        Vector2 target = layout.FootOf(to);
        float rise = kind switch { ELeg.Jump or ELeg.DoubleJump => JumpSpeed, ELeg.Pad or ELeg.PadJump => padSpeed, _ => 0 };
        bool hasAirJump = kind is ELeg.DoubleJump or ELeg.PadJump;
        bool isStung = false;
        if (kind == ELeg.Drop)
            feet.Y -= 2 * Skin;

        for (float time = Step; time < MaxSeconds; time += Step)
        {
            if (hasAirJump && rise <= 0 && time < JumpPause)
                return null;
            if (hasAirJump && rise <= 0)
                (rise, hasAirJump) = (JumpSpeed, false);
            rise = (rise - Gravity * (rise < 0 ? FallFactor : 1) * Step) / (1 + Drag * Step);

            Vector2 aside = feet with { X = feet.X + Math.Clamp(target.X - feet.X, -RunSpeed * Step, RunSpeed * Step) };
            if (!IsBlocked(aside))
                feet = aside;

            bool hasLanded = MoveVertically(ref feet, ref rise);
            isStung |= IsNearHazard(feet);
            if (TouchesOtherPad(feet, from, to))
                return null;
            if (!hasLanded)
                continue;
            if (layout.CellAt(feet) == to)
                return new Leg(kind, layout.FootOf(from), target, time + (isStung ? StingPenalty : 0));
            if (kind != ELeg.Walk || feet.Y != from.Y || feet.X != aside.X || feet.X == target.X)
                return null;
        }

        return null;
    }

    /// <returns>Whether the hero stands on something afterwards.</returns>
    private bool MoveVertically(ref Vector2 feet, ref float rise)
    {
        Vector2 next = feet with { Y = feet.Y + rise * Step };
        float level = MathF.Floor(feet.Y + Skin);
        if (rise < 0 && next.Y <= level && (Carries(feet.X - HalfWidth, level) || Carries(feet.X + HalfWidth, level)))
        {
            (feet.Y, rise) = (level, 0);
            return true;
        }

        if (rise > 0 && IsBlocked(next))
            rise = 0;
        else
            feet = next;
        return false;
    }

    private bool Carries(float x, float level) => layout[layout.CellAt(new Vector2(x, level)).Below].Carries;

    private bool IsBlocked(Vector2 feet)
    {
        MapCell low = layout.CellAt(feet + new Vector2(-HalfWidth, Skin));
        MapCell high = layout.CellAt(feet + new Vector2(HalfWidth, BodyHeight));
        for (int y = low.Y; y <= high.Y; y++)
        {
            if (layout.IsSolid(new MapCell(low.X, y)) || layout.IsSolid(new MapCell(high.X, y)))
                return true;
        }

        return false;
    }

    private bool IsNearHazard(Vector2 feet)
    {
        foreach (Vector2 hazard in hazards)
        {
            Vector2 nearest = feet with { Y = Math.Clamp(hazard.Y, feet.Y + HalfWidth, feet.Y + BodyHeight - HalfWidth) };
            if (Vector2.Distance(nearest, hazard) < StingReach)
                return true;
        }

        return false;
    }

    private bool TouchesOtherPad(Vector2 feet, MapCell from, MapCell to)
    {
        foreach (MapCell pad in pads)
        {
            Vector2 offset = feet - layout.FootOf(pad);
            if (pad != from && pad != to && MathF.Abs(offset.X) < 0.5f + HalfWidth && offset.Y is >= 0 and < 0.6f)
                return true;
        }

        return false;
    }
}
