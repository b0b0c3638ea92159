/*
 * Picks a horizontal direction once, from the side the target is on, then probes for walls between
 * fixed steps until the time is up. A wall reverses the movement; the target is not looked at
 * again. The speed bonus and the movement end with the step, even on an exception.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Charges at twice the caster's speed to the side of the target, and turns back at walls.</summary>
public sealed class ActorChargeAtTargetTask : SkillTask
{
    private const float SpeedBonus = 1;
    private const float ProbePause = 0.25f;
    private const float ProbeRadius = 0.5f;

    /// <summary>
    /// Minus infinity makes the first probe due at once.
    /// </summary>
    private double checkObstacleTimer = double.NegativeInfinity;

    /// <summary>Seconds.</summary>
    public required ValueConfigSearch Duration { get; init; }

    /// <summary>Where walls are felt for, from the middle of the caster.</summary>
    public Vector2 OffsetLeft { get; init; } = new(-2, 0);

    /// <inheritdoc cref="OffsetLeft"/>
    public Vector2 OffsetRight { get; init; } = new(2, 0);

    public int WallMask { get; init; } = Layers.Ground;

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        using IDisposable speed = Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.PercentAdd, SpeedBonus, this);
        try
        {
            mover.Stop();
            mover.Move(new Vector2(GetNearest() is { } target ? SideOf(target) : 0, 0));
            // The duration is read once; at zero or below the loop is skipped.
            for (float left = Duration.For(Caster); left > 0; left -= GameTime.Delta)
            {
                await NextStep();
                if (!DetectObstacle())
                    continue;

                mover.Move(new Vector2(-mover.LastMove.X, 0));
                Face(mover.LastMove.X < 0 ? -1 : 1);
            }
        }
        finally
        {
            mover.Stop();
        }
    }

    private bool DetectObstacle()
    {
        // The pause also runs after a hit, so a caster that has just turned gets 0.25 seconds to
        // leave the wall before it could be turned again.
        if (Clock.Now - checkObstacleTimer < ProbePause)
            return false;

        checkObstacleTimer = Clock.Now;
        Vector2 probe = Caster.GetMidPos() + (Mover.CurrentMove.X < 0 ? OffsetLeft : OffsetRight);
        return Physics.CircleCast(probe, ProbeRadius, Vector2.Zero, WallMask) != null;
    }
}
