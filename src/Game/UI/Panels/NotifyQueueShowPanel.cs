using Game.Core;

namespace Game.UI;

/// <summary>
/// Opens a panel when its turn comes on the home screen. Completes when the panel starts to close, is destroyed or
/// was never shown, so the queue cannot get stuck.
/// </summary>
/// <param name="actionInit">Sets up and shows the panel.</param>
/// <param name="type">Only the newest entry of each type is kept in the queue.</param>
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

        Logger.LogWarning($"{typeof(T).Name} was queued and never shown.");
        panel.Destroy();
    }
}
