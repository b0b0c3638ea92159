using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves to where the target's middle was at the start, until the caster arrives, is blocked or is too high.</summary>
public sealed class ActorMoveToTargetTask : SkillTask
{
    private const float ArrivalDistance = 1;
    private const float ProbeRadius = 0.5f;
    private const float ProbeLength = 1;
    private const float Ceiling = 10;
    private const float CeilingDelay = 0.4f;

    /// <summary>The factor of the caster's speed.</summary>
    public required ValueConfigSearch Speed { get; init; }

    public int ObstacleLayer { get; init; } = Layers.Ground;

    public Action? OnStart { get; init; }

    /// <summary>Called once when the step ends, however it does.</summary>
    public Action? OnStop { get; init; }

    protected override async Task Act()
    {
        if (OnStop != null)
            AtStepEnd(OnStop);
        if (!TryGetTarget(out ITarget? target))
            return;

        MoveHandler mover = Mover;
        Vector2 destination = target.GetMidPos();
        double start = Clock.Now;
        OnStart?.Invoke();
        mover.SpeedMultiply = Speed.For(Caster);
        try
        {
            while ((Clock.Now - start < CeilingDelay || Caster.GetPosition().Y < Ceiling) && Approach(destination))
                await NextStep();
        }
        finally
        {
            mover.SpeedMultiply = 1;
        }
    }

    /// <returns>False once the caster has arrived or is blocked.</returns>
    private bool Approach(Vector2 destination)
    {
        Vector2 offset = destination - Caster.GetPosition();
        if (offset.Length() <= ArrivalDistance)
            return false;

        Mover.Move(offset.Unit());
        float radius = ProbeRadius * Caster.GetTransform().LocalScale.X;
        return Physics.CircleCast(Caster.GetMidPos(), radius, offset.Unit() * ProbeLength, ObstacleLayer) == null;
    }
}
