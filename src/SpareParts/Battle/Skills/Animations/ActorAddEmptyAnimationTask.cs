namespace Game.Battle;

/// <summary>Frees a track once its animation has played.</summary>
public sealed class ActorAddEmptyAnimationTask(int track) : InstantSkillTask
{
    protected override void Apply() => Animator.AddEmptyAnimation(track);
}
