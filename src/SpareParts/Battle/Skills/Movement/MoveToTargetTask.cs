using System.Numerics;

namespace Game.Battle;

/// <summary>Walks to the target and completes beside it. Running beside another step, it goes on following.</summary>
public sealed class MoveToTargetTask : SkillTask
{
    /// <summary>The horizontal distance below which the caster stops.</summary>
    public float ThresholdDistance { get; init; } = 2;

    public bool IsUseAnimStop { get; init; } = true;

    protected override async Task Act()
    {
        while (true)
        {
            await NextStep();
            if (!IsOnGround || GetNearest() is not { } target)
                continue;

            Vector2 offset = target.GetPosition() - Caster.GetPosition();
            if (MathF.Abs(offset.X) >= ThresholdDistance)
            {
                Mover.Move(offset.Unit());
                continue;
            }

            Caster.SetFacing(SideOf(target));
            Mover.Stop(IsUseAnimStop);
            CompleteNow();
        }
    }
}
