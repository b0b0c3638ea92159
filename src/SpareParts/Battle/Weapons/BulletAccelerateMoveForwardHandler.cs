using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A forward mover whose speed follows a curve, and whose homing starts after a delay.</summary>
public sealed class BulletAccelerateMoveForwardHandler : BulletMoveForwardHandler
{
    private const double AimsAfter = 0.6;

    private double start;

    /// <summary>The factor of the speed over the seconds since launch.</summary>
    public Curve AccelerationRate { get; init; } = Curve.Straight((0, 1));

    protected override float Acceleration => AccelerationRate.At((float)Elapsed);

    protected override bool CanTurn => Elapsed >= AimsAfter;

    private double Elapsed => (UnscaledTime ? Clock.Now : GameTime.Now) - start;

    public override void Move(Stat speed, Vector2 direction)
    {
        base.Move(speed, direction);
        start = UnscaledTime ? Clock.Now : GameTime.Now;
    }
}
