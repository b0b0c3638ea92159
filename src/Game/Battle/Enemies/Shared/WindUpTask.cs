namespace Game.Battle;

/// <summary>Plays an animation and completes at its attack event, for a next step that has no animation of its own.</summary>
public sealed class WindUpTask(string animation) : SkillTask
{
    /// <summary>Seconds for which such an animation usually goes on after its event.</summary>
    public const float FollowThrough = 0.5f;

    public override void Check(SkillCheck check) => check.Animation(animation, StepAnimation.ATTACK_TRACKING);

    protected override async Task Act() => await Play(animation).UntilEvent();
}
