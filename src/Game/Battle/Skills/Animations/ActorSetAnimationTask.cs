namespace Game.Battle;

/// <summary>Plays an animation of the caster at once.</summary>
public class ActorSetAnimationTask(string animation) : SkillTask
{
    public int Track { get; init; }

    public bool IsLoop { get; init; }

    /// <summary>Completes when the animation is over (a loop: after one cycle), not at once.</summary>
    public bool AnimationCompleteToCompleteTask { get; init; }

    public override void Check(SkillCheck check) => check.Animation(animation);

    protected override async Task Act()
    {
        StepAnimation playing = Start(animation);
        if (AnimationCompleteToCompleteTask)
            await playing.UntilOver();
    }

    protected virtual StepAnimation Start(string name) => Play(name, Track, IsLoop);
}
