using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Floats sideways to an x of the world without changing height. A caster that is held up gives up after a while.</summary>
public sealed class GlideTask(ValueConfigSearch destination) : SkillTask
{
    private const float ArrivalDistance = 0.15f;
    private const float LongestSeconds = 4;

    /// <summary>The side that the caster faces afterwards; null for that of its target.</summary>
    public float? Facing { get; init; }

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        float side = MathF.Sign(destination.For(Caster) - Caster.Position.X);

        AtStepEnd(mover.Stop);
        for (float time = 0; time < LongestSeconds && (destination.For(Caster) - Caster.Position.X) * side > ArrivalDistance; time += GameTime.Delta)
        {
            mover.Move(new Vector2(side, 0));
            await NextStep();
        }

        mover.Stop();
        Face(Facing ?? (GetNearest() is { } target ? SideOf(target) : Caster.GetFacingDirection()));
    }
}
