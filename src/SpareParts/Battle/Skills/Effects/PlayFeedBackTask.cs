namespace Game.Battle;

/// <summary>Plays a feedback of the caster.</summary>
public sealed class PlayFeedBackTask(Feedback player) : InstantSkillTask
{
    protected override void Apply() => player.Play();
}
