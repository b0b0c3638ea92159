using System.Numerics;

namespace Game.Battle;

/// <summary>Spins an object until the chain ends the step, then sets it upright. It usually runs beside another step.</summary>
/// <param name="target">What spins.</param>
/// <param name="rotateSpeed">Degrees a second; slow motion does not slow it.</param>
public sealed class ActorRotateAroundTask(SceneObject target, float rotateSpeed) : BaseTask
{
    public RotateType Type { get; init; }

    protected override async Task Act()
    {
        Vector2 scale = target.LocalScale;
        AtStepEnd(() => (target.LocalScale, target.Rotation) = (scale, 0));
        for (float angle = 0; ; angle += rotateSpeed * TimeKeeper.Step)
        {
            await NextStep();
            float fold = MathF.Cos(float.DegreesToRadians(angle));
            if (Type == RotateType.Z)
                target.LocalRotation += rotateSpeed * TimeKeeper.Step;
            else
                target.LocalScale = scale * (Type == RotateType.X ? new Vector2(1, fold) : new Vector2(fold, 1));
        }
    }
}
