using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves sideways to an x of the world; a flyer keeps its height. A caster that is held up gives up after a while.</summary>
public sealed class MoveToPostTask(ValueConfigSearch post) : SkillTask
{
    private const float ArrivalDistance = 0.15f;
    private const float LongestSeconds = 4;

    /// <summary>The side that the caster faces afterwards; null for that of its target.</summary>
    public float? Facing { get; init; }

    /// <summary>Mirrors the post into the left half of the room while the target is in the right one.</summary>
    public bool IsOppositeTarget { get; init; }

    protected override async Task Act()
    {
        MoveHandler mover = Mover;
        float destination = post.For(Caster) * (IsOppositeTarget && GetPosTarget().X > 0 ? -1 : 1);
        float side = MathF.Sign(destination - Caster.Position.X);

        AtStepEnd(mover.Stop);
        for (float time = 0; time < LongestSeconds && (destination - Caster.Position.X) * side > ArrivalDistance; time += GameTime.Delta)
        {
            mover.Move(new Vector2(side, 0));
            await NextStep();
        }

        mover.Stop();
        Face(Facing ?? (GetNearest() is { } target ? SideOf(target) : Caster.GetFacingDirection()));
    }
}
