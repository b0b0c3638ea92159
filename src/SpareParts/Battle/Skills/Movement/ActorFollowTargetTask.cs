using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Pursues the target on the ground until it is near or the time is up. The caster is not stopped afterwards.</summary>
public sealed class ActorFollowTargetTask : SkillTask
{
    /// <summary>The factor of the caster's speed.</summary>
    public required ValueConfigSearch Speed { get; init; }

    /// <summary>The longest pursuit, in seconds.</summary>
    public required ValueConfigSearch Duration { get; init; }

    /// <summary>The horizontal distance at which the pursuit ends.</summary>
    public float MinDistance { get; init; } = 1;

    /// <summary>Seconds between two looks at the target.</summary>
    public float TrackDelay { get; init; } = 0.2f;

    /// <summary>The vertical part of the direction.</summary>
    public float DirectionY { get; init; }

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        mover.SpeedMultiply = Speed.For(Caster);
        try
        {
            float sinceLook = 0;
            for (float time = 0; time < Duration.For(Caster) && FarTarget() is { } target; time += GameTime.Delta)
            {
                if (sinceLook >= TrackDelay)
                {
                    sinceLook = 0;
                    mover.Move(new Vector2(SideOf(target), DirectionY));
                }

                await NextStep();
                sinceLook += GameTime.Delta;
            }
        }
        finally
        {
            mover.SpeedMultiply = 1;
        }
    }

    private ITarget? FarTarget() =>
        GetNearest() is { } target && MathF.Abs(target.GetPosition().X - Caster.GetPosition().X) > MinDistance ? target : null;
}
