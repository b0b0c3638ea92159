using Game.Core;

namespace Game.UI;

/// <summary>Shows a message when its turn comes on the home screen. Completes as soon as the message is shown.</summary>
/// <param name="type">Only the newest message of each type is kept in the queue.</param>
/// <param name="message">Shown without translation.</param>
public sealed class NotifyQueueMessage(string type, string message) : NotifyQueueData(type)
{
    public override Task Notify()
    {
        PanelManager.ShowNotice(message, translate: false, ENotice.OnlyYes);
        return Task.CompletedTask;
    }
}
