using Game.Data;

namespace Game.Battle;

/// <summary>Turns a shot point to and fro like a sprinkler, for as long as the step that it accompanies. 0 degrees is straight ahead.</summary>
public sealed class SweepPointTask(SceneObject point, float from, float to) : SkillTask
{
    /// <summary>Degrees a second.</summary>
    public required ValueConfigSearch Speed { get; init; }

    public override void Check(SkillCheck check) => check.TurningSpeed(Speed);

    protected override async Task Act()
    {
        float span = to - from;

        AtStepEnd(() => point.LocalRotation = from);

        for (float swept = 0; ; swept = (swept + Speed.For(Caster) * GameTime.Delta) % (2 * span))
        {
            point.LocalRotation = to - MathF.Abs(swept - span);
            await NextStep();
        }
    }
}
