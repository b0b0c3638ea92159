using System.Numerics;

namespace Game.Battle;

/// <summary>Hops away from the target.</summary>
/// <param name="jumpDirection">For a target on the left; mirrored for one on the right.</param>
/// <param name="jumpForce">The power of the launch.</param>
public sealed class ActorKnockbackTask(Vector2 jumpDirection, float jumpForce) : InstantSkillTask
{
    protected override void Apply()
    {
        if (GetNearest() is not { } target)
            return;

        bool isTargetLeft = target.GetPosition().X < Caster.GetPosition().X;
        Mover.Jump(jumpDirection with { X = isTargetLeft ? jumpDirection.X : -jumpDirection.X }, jumpForce);
    }
}
