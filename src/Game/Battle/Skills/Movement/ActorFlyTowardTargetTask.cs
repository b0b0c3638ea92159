using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Dashes through the air to a point near the target, then slows down along a curve.</summary>
public sealed class ActorFlyTowardTargetTask : SkillTask
{
    private const float HighestDestination = 11;

    /// <summary>The ceiling does not end a dash before this many seconds, so that a caster above it can dive.</summary>
    private const float CeilingDelay = 0.4f;

    /// <summary>The share by which the caster's speed grows.</summary>
    public required ValueConfigSearch SpeedMultiplier { get; init; }

    /// <summary>The distance at which the dash ends, give or take 1.</summary>
    public required ValueConfigSearch Threshold { get; init; }

    /// <summary>The longest dash, in seconds.</summary>
    public float TimeOut { get; init; } = 1.5f;

    /// <summary>The factor of the speed over the seconds of slowing down.</summary>
    public Curve Curve { get; init; } = Curve.Straight((0, 1), (0.5f, 0));

    public float MaxHeight { get; init; } = 10;

    private bool IsAtCeiling => Caster.GetPosition().Y >= MaxHeight;

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        MoveHandler mover = Mover;
        using IDisposable speed = Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.PercentMul, SpeedMultiplier.For(Caster), this);
        try
        {
            Vector2 destination = target.GetPosition() + Dice.InDisc;
            await Dash(destination with { Y = MathF.Min(destination.Y, HighestDestination) });
            for (float time = 0; time < Curve.Length && !IsAtCeiling; time += GameTime.Delta)
            {
                mover.SpeedMultiply = Curve.At(time);
                await NextStep();
            }
        }
        finally
        {
            mover.Stop();
            mover.SpeedMultiply = 1;
        }
    }

    private async Task Dash(Vector2 destination)
    {
        float threshold = Threshold.For(Caster) + Dice.Range(-1f, 1f);
        double start = Clock.Now;
        Mover.Stop();
        Mover.Move((destination - Caster.GetPosition()).Unit());
        for (float time = 0; time < TimeOut; time += GameTime.Delta)
        {
            await NextStep();
            if (Vector2.Distance(Caster.GetPosition(), destination) < threshold || (Clock.Now - start > CeilingDelay && IsAtCeiling))
                return;
        }
    }
}
