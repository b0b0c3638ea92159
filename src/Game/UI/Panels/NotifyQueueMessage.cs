using Game.Core;

namespace Game.UI;

/// <summary>A notice that waits for its turn on the home screen. It is done as soon as the notice is shown.</summary>
/// <param name="type">Of two messages with the same type, only the newer waits.</param>
/// <param name="message">Shown without translation.</param>
public sealed class NotifyQueueMessage(string type, string message) : NotifyQueueData(type)
{
    public override Task Notify()
    {
        PanelManager.ShowNotice(message, translate: false, ENotice.OnlyYes);
        return Task.CompletedTask;
    }
}
