namespace Game.Battle;

/// <summary>Stops every animation of the caster, such as a loop that the step before has left playing.</summary>
public sealed class ActorClearTracksTask : InstantSkillTask
{
    protected override void Apply() => Animator.ClearTracks();
}
