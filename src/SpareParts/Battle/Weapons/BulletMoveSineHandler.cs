using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Swings the bullet across its line of flight.</summary>
public sealed class BulletMoveSineHandler : BulletMoveHandler
{
    /// <summary>Top speed across the line of flight, in units per second.</summary>
    public ValueConfigSearch Amplitude { get; init; } = new();

    /// <summary>Angular frequency in radians per second.</summary>
    public ValueConfigSearch Frequency { get; init; } = new();

    public override void OnUpdate() => Position += StepTime
        * (Way * (Speed?.Value ?? 0) + Object.Up * Amplitude.FloatValue * MathF.Cos((Frequency.FloatValue * Clock.Now).Within(Math.Tau)));
}

/// <summary>Moves the bullet along a wave around its line of flight. The wave's height may change over time.</summary>
public sealed class BulletMoveSinPathHandler : BulletMoveHandler
{
    private Vector2 forward;
    private float time;
    private float amplitude;
    private float frequency;

    public ValueConfigSearch Amplitude { get; init; } = new();

    /// <summary>Waves per second.</summary>
    public ValueConfigSearch Frequency { get; init; } = new();

    /// <summary>Factor of the amplitude over the seconds since launch.</summary>
    public Curve AmplitudeCurve { get; init; } = Curve.Straight((0, 1));

    public override void Move()
    {
        base.Move();
        Begin();
    }

    public override void Move(Stat speed, Vector2 direction)
    {
        base.Move(speed, direction);
        Begin();
    }

    public override void OnUpdate()
    {
        float swing = MathF.Sin(time * MathF.Tau * frequency) * AmplitudeCurve.At(time) * amplitude;
        time += StepTime;
        forward += Way * (Speed?.Value ?? 0) * StepTime;
        Position = forward + Object.Up * swing;
    }

    private void Begin()
    {
        (forward, time) = (Position, 0);
        SceneObject? caster = Find<IDamage>()?.Caster?.Object;
        amplitude = caster == null ? Amplitude.FloatValue : Amplitude.For(caster);
        frequency = caster == null ? Frequency.FloatValue : Frequency.For(caster);
    }
}
