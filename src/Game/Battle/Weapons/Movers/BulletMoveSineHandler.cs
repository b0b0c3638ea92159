using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Swings across its way.</summary>
public sealed class BulletMoveSineHandler : BulletMoveHandler
{
    /// <summary>How fast it swings, in units a second.</summary>
    public ValueConfigSearch Amplitude { get; init; } = new();

    /// <summary>Swings in 2 pi seconds.</summary>
    public ValueConfigSearch Frequency { get; init; } = new();

    public override void OnUpdate() => Position += StepTime
        * (Way * (Speed?.Value ?? 0) + Object.Up * Amplitude.FloatValue * MathF.Cos((float)(Frequency.FloatValue * Clock.Now)));
}

/// <summary>Follows a wave around its way, which may swell and fade.</summary>
public sealed class BulletMoveSinPathHandler : BulletMoveHandler
{
    private Vector2 forward;
    private float time;
    private float amplitude;
    private float frequency;

    public ValueConfigSearch Amplitude { get; init; } = new();

    /// <summary>Swings a second.</summary>
    public ValueConfigSearch Frequency { get; init; } = new();

    /// <summary>How far the wave has swollen after each second, times the amplitude.</summary>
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
