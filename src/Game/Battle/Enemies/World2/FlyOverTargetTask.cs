using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Flies level until it is above or below the target, or the time is up. It never climbs, so a hero can get above it.</summary>
public sealed class FlyOverTargetTask : SkillTask
{
    private const float NearEnough = 0.3f;

    /// <summary>Seconds.</summary>
    public ValueConfigSearch LongestFlight { get; init; } = new("[{0}]FlyOverTime");

    /// <summary>Added to the caster's speed.</summary>
    public ValueConfigSearch Boost { get; init; } = new("[{0}]FlyOverBoost");

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        using IDisposable speed = Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.Flat, Boost.For(Caster), this);
        AtStepEnd(mover.Stop);

        for (float time = 0; time < LongestFlight.For(Caster) && GetNearest() is { } target; time += GameTime.Delta)
        {
            if (MathF.Abs(target.GetPosition().X - Caster.Position.X) < NearEnough)
                return;

            Face(SideOf(target));
            mover.Move(new Vector2(SideOf(target), 0));
            await NextStep();
        }
    }
}
