using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Walks towards the target until it is near, a wall is in the way or the time is up.</summary>
public sealed class ApproachTargetTask : SkillTask
{
    private const float ProbeHeight = 0.5f;
    private const float WallGap = 0.2f;

    /// <summary>The horizontal distance that counts as near.</summary>
    public required ValueConfigSearch Distance { get; init; }

    /// <summary>Seconds.</summary>
    public required ValueConfigSearch LongestWalk { get; init; }

    protected override async Task Act()
    {
        MoveHandler mover = Mover;

        AtStepEnd(mover.Stop);

        for (float time = 0; time < LongestWalk.For(Caster) && GetNearest() is { } target && !HasArrived(target); time += GameTime.Delta)
        {
            Face(SideOf(target));
            mover.Move(new Vector2(SideOf(target), 0));
            await NextStep();
        }
    }

    private bool HasArrived(ITarget target)
    {
        Vector2 ahead = new(SideOf(target) * (Caster.Get<BoxCollider>().Size.X / 2 + WallGap), 0);

        return MathF.Abs(target.GetPosition().X - Caster.Position.X) <= Distance.For(Caster)
            || Physics.Ray(Caster.Position + Vector2.UnitY * ProbeHeight, ahead, Layers.Ground) != null;
    }
}
