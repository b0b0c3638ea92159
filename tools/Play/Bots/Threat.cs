using System.Numerics;
using Game.Battle;
using Game.Core;

namespace Play;

/// <summary>A shot, body, mark or beam as a bot sees it at one moment, and what it expects of it.</summary>
/// <param name="Place">The middle of a body or mark; the start of a line.</param>
internal readonly record struct Threat(Component Source, Vector2 Place)
{
    /// <summary>Anything faster, in units or radians a second, is a pooled object that was used again elsewhere.</summary>
    private const float Fastest = 30;

    /// <summary>A mark is avoided from this long before its blow until this long after it.</summary>
    private const float BlowSeconds = 0.15f;

    /// <summary>Further from a line than this, it does not matter whether a wall is in its way.</summary>
    private const float NearLine = 1;

    /// <summary>How far around its shape, middle or line it hurts.</summary>
    private float Radius { get; init; }

    /// <summary>Until the blow that a mark announces.</summary>
    private float? SecondsLeft { get; init; }

    /// <summary>The direction of a line, in radians.</summary>
    private float? Angle { get; init; }

    private Vector2 Velocity { get; init; }

    /// <summary>The acceleration of what falls straight down, or of a lobbed body whose arc the bot has learnt.</summary>
    private Vector2 Fall { get; init; }

    private float TurnSpeed { get; init; }

    public bool IsLine => Angle != null;

    public static Threat Of(Component source) => source switch
    {
        LandingMark { Height: > 0 } column => Line(column, column.Position + new Vector2(0, 0.1f), Vector2.UnitY, column.Radius * 2),
        LandingMark mark => new(mark, mark.Position) { Radius = mark.Radius, SecondsLeft = mark.SecondsLeft },
        AreaMark mark => new(mark, mark.Position) { Radius = mark.Radius, SecondsLeft = mark.SecondsLeft },

        // No step to the side escapes these, so the fighter looks for a ledge instead.
        FloorGlow or DashLane => new(source, source.Position) { SecondsLeft = float.NegativeInfinity },
        AimLine line => Line(line, line.Start, line.End - line.Start, width: 0),
        LaserEye eye => Line(eye, eye.Position, eye.End - eye.Position, eye.Width),
        WarningLine line => Line(line, line.Position, line.Forward, line.BeamWidth),
        LineCollider beam when beam.Find<LaserObject>() is { GoesThroughGround: false } => Line(beam, beam.Position, beam.Forward, beam.Width),

        // Magmathyst's bombs come in so flat that their marks do not cover their way.
        Collider bomb when bomb.Find<HitActionSpawnFirePillar>() != null => new(bomb, bomb.Bounds.Centre) { Fall = Physics.Gravity * bomb.Get<Body>().GravityFactor },

        // A bomb that flies past hurts nobody, one that lands nearby does.
        Collider body => new(body, body.Bounds.Centre) { Radius = body.Find<BombObject>()?.Radius.Value / 2 ?? 0, Fall = FallOf(body) },
        _ => throw new ArgumentException($"A bot does not know what a {source.GetType().Name} does.", nameof(source)),
    };

    /// <summary>The same threat with the speed at which it has moved and turned since an earlier look.</summary>
    public Threat Since(Threat before, float seconds)
    {
        Vector2 velocity = (Place - before.Place) / seconds;
        float turn = MathF.IEEERemainder((Angle - before.Angle) ?? 0, MathF.Tau) / seconds;
        return velocity.Length() > Fastest ? this : this with { Velocity = velocity, TurnSpeed = turn };
    }

    /// <summary>How far from a point it will hurt after some seconds, if it keeps its speed. Negative inside a mark or beam.</summary>
    public float DistanceTo(Vector2 point, float seconds)
    {
        if (SecondsLeft is { } left)
            return MathF.Abs(MathF.Min(left, Dodger.Horizon) - seconds) <= BlowSeconds ? Vector2.Distance(point, Place) - Radius : float.PositiveInfinity;
        if (Angle is { } angle)
            return DistanceToLine(point - Place, angle + TurnSpeed * seconds);

        Vector2 relative = point - (Velocity + Fall * (seconds / 2)) * seconds;
        if (Fall != Vector2.Zero && Velocity.X == 0)
            relative.Y = Closest(relative.Y, seconds);

        return Vector2.Distance(relative, ((Collider)Source).NearestTo(relative)) - Radius;
    }

    private static Vector2 FallOf(Collider shot) =>
        shot.Object.Layer == LayerId.EnemyProjectile && shot.Find<Body>() is { Velocity: { X: 0, Y: < 0 } } body ? Physics.Gravity * body.GravityFactor : Vector2.Zero;

    /// <summary>A falling stone passes a whole hero between two moments that the bot looks at, so it counts as a streak.</summary>
    private float Closest(float height, float seconds)
    {
        float streak = MathF.Abs(Velocity.Y + Fall.Y * seconds) * BlowSeconds;
        return Math.Clamp(Place.Y, height - streak, height + streak);
    }

    private static Threat Line(Component source, Vector2 start, Vector2 direction, float width) =>
        new(source, start) { Angle = MathF.Atan2(direction.Y, direction.X), Radius = width / 2 };

    private float DistanceToLine(Vector2 offset, float angle)
    {
        Vector2 direction = new(MathF.Cos(angle), MathF.Sin(angle));
        Vector2 along = direction * MathF.Max(Vector2.Dot(offset, direction), 0);
        float distance = Vector2.Distance(offset, along) - Radius;
        return distance < NearLine && Physics.Ray(Place, along, Layers.Ground) is { } wall ? Vector2.Distance(Place + offset, wall.Point) - Radius : distance;
    }
}
