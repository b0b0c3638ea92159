namespace Game.Battle;

/// <summary>Plays the feedback of its object each time the skill object is played.</summary>
public sealed class FeedbackPlayOnPlayObject : Component
{
    private CharacterObjectBase ObjectBase => field ??= Object.FindAbove<CharacterObjectBase>()!;

    protected override void OnEnabled() => ObjectBase.OnBeforePlay += Play;

    protected override void OnDisabled() => ObjectBase.OnBeforePlay -= Play;

    private void Play() => Get<Feedback>().Play();
}
