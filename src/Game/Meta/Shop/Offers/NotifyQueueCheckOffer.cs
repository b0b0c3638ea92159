using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>An item of the home screen's queue that decides when its turn comes whether it has something to show.</summary>
/// <param name="type">Names the item in the queue.</param>
/// <param name="rest">Seconds between the panel's closing and the next item.</param>
public abstract class NotifyQueueCheckOffer(string type, float rest) : NotifyQueueData(type)
{
    public override bool IsShowOnly { get; set; }

    public sealed override async Task Notify()
    {
        if (PanelManager.Instance is not { } manager || Open() is not { } panel)
            return;

        await manager.Until(() => !panel.IsOpen);
        await manager.Wait(rest);
    }

    /// <summary>
    /// Opens the panel, or returns null when nothing is due. Record that it was shown before opening it, so that a broken
    /// panel does not return at every start.
    /// </summary>
    protected abstract Panel? Open();
}
