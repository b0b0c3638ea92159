namespace Game.Battle;

/// <summary>Plays one animation while there is a target; subclasses handle its events.</summary>
public class AnimationRequireSkillTask : AnimatedAttackTask
{
    /// <summary>The step completes with the animation. Otherwise a subclass or the skill has to end it.</summary>
    public bool SkillDependencySkill { get; init; } = true;

    public bool IsLoop { get; init; }

    protected override string? RequiredEvent => null;

    protected override async Task Attack()
    {
        if (AnimationSkill != "")
            await base.Attack();
        if (AnimationSkill == "" || !SkillDependencySkill)
            await UntilEnded();
    }

    protected override StepAnimation StartAnimation() => Play(AnimationSkill, TrackAnimation, IsLoop).OnAnyEvent(OnEventTracking);

    /// <summary>For subclasses that need the hero: without one, the whole skill stops.</summary>
    protected bool StopWithoutMainActor()
    {
        if (MainActor == null)
            Runner.StopTask();
        return MainActor == null;
    }
}
