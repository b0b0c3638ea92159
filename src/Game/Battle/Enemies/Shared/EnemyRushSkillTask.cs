using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Rushes at the spot where the target stood, or bounces off walls so many times. The caster's body does the damage.</summary>
public sealed class EnemyRushSkillTask : SkillTask
{
    private const float ArrivalDistance = 1;
    private const float WallDistance = 1;

    /// <summary>A bouncing rush that gains less than this distance within <see cref="StuckSeconds"/> is over.</summary>
    private const float StuckDistance = 0.05f;

    private const float StuckSeconds = 0.5f;

    /// <summary>Added to the caster's speed.</summary>
    public ValueConfigSearch RushVelocity { get; init; } = new("[{0}]RushVelocity");

    /// <summary>Wall bounces; below 1 the rush is straight.</summary>
    public ValueConfigSearch RushReflectBeforeToTarget { get; init; } = new("[{0}]RushReflectBeforeToTarget", 0);

    public int GroundReflectMask { get; init; } = Layers.Ground;

    /// <summary>The longest straight rush, in seconds.</summary>
    public float TimeRushMax { get; init; } = 3;

    /// <summary>False lets the caster look where it runs, so that it may end with its back to the target.</summary>
    public bool FacesTarget { get; init; } = true;

    /// <summary>How far beyond the target's spot a straight rush aims, horizontally.</summary>
    public ValueConfigSearch Overshoot { get; init; } = 0;

    /// <summary>Ends a straight rush early at a wall or an edge; null rushes on until the time is up.</summary>
    public WallProbe? StopsAt { get; init; }

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        MoveHandler mover = Mover;
        Vector2 spot = target.GetMidPos();
        Vector2 direction = (spot - Caster.GetMidPos()).Unit();
        int bounces = RushReflectBeforeToTarget.IntFor(Caster);
        try
        {
            using (Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.Flat, RushVelocity.For(Caster), this))
                await (bounces < 1 ? RushTo(spot + new Vector2(SideOf(target) * Overshoot.For(Caster), 0), direction) : Bounce(direction, bounces));
        }
        finally
        {
            // The move handler would keep the raised speed until its next order.
            mover.Stop();
        }
    }

    private async Task RushTo(Vector2 spot, Vector2 direction)
    {
        for (float time = 0; time <= TimeRushMax && Vector2.Distance(Caster.GetMidPos(), spot) > ArrivalDistance; time += GameTime.Delta)
        {
            Drive(direction);
            if (StopsAt?.FindsObstacle(Caster) == true)
                return;
            await NextStep();
        }
    }

    private async Task Bounce(Vector2 direction, int bounces)
    {
        Vector2 lastPlace = Caster.GetPosition();
        for (float stuck = 0; stuck < StuckSeconds; stuck += GameTime.Delta)
        {
            if (Physics.Ray(Caster.GetMidPos(), direction * WallDistance, GroundReflectMask) is { } wall)
            {
                direction = Vector2.Reflect(direction, wall.Normal).Unit();
                if (--bounces == 0)
                    return;
            }

            Drive(direction);
            await NextStep();
            if (Vector2.Distance(lastPlace, Caster.GetPosition()) > StuckDistance)
                (lastPlace, stuck) = (Caster.GetPosition(), 0);
        }
    }

    private void Drive(Vector2 direction)
    {
        Mover.Move(direction);
        if (FacesTarget)
            Caster.SetFacing(GetNearest() as ActorBase);
        else
            Caster.SetFacing(direction.X);
    }
}
