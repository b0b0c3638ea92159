namespace Game.Battle;

/// <summary>Broadcasts an event that has no arguments.</summary>
public sealed class FxMessengerEvent(EventKey key) : FeedbackStep
{
    protected override float Play(Feedback feedback)
    {
        Messenger.Broadcast(key);
        return 0;
    }
}
