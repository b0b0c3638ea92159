using Game.Core;

namespace Game.UI;

/// <summary>
/// An item of the home screen's queue that opens a panel. It is done as soon as the panel begins to close, or when the
/// panel is gone or was never shown, so that the queue always goes on.
/// </summary>
/// <param name="actionInit">Fills and shows the panel.</param>
/// <param name="type">Of two items with the same text, only the newer waits.</param>
public sealed class NotifyQueueShowPanel<T>(Action<T> actionInit, string type) : NotifyQueueData(type) where T : Panel
{
    private const float LongestSetUp = 10;

    public override async Task Notify()
    {
        T panel = await PanelManager.CreateAsync<T>();
        bool isLeft = false;
        panel.WhenLeft(() => isLeft = true);

        try
        {
            actionInit(panel);
        }
        catch
        {
            panel.Destroy();
            throw;
        }

        FlowGroup waiting = new(TimeKind.Real);
        if (await waiting.Until(() => panel.IsOpen || isLeft, LongestSetUp))
        {
            await waiting.Until(() => isLeft);
            return;
        }

        Logger.Warn($"{typeof(T).Name} was queued and never shown.");
        panel.Destroy();
    }
}
