using System.Numerics;

namespace Game.Battle;

/// <summary>Moves an object once by an offset in the world.</summary>
public sealed class MoveTransformDirectionTask(SceneObject transformMove, Vector2 direction) : InstantSkillTask
{
    protected override void Apply() => transformMove.Teleport(transformMove.Position + direction);
}
