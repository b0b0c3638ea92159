namespace Game.Battle;

/// <summary>Plays a feedback just before its skill object ends with its last hit.</summary>
public sealed class FeedbackPlayWhenDespawn(Feedback feedback) : Component, IBeforeDestroyObject
{
    public void Action(Collider collision) => feedback.Play();
}
