/*
 * Turns one message into a pop-up when Notify is called: a text becomes a notice, a reward is
 * parsed, credited and then shown, and another type does nothing. The returned task is already
 * complete, so it does not wait for the player to close the pop-up.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>Shows one message at home. A reward is credited before its pop-up, and only the first time.</summary>
public sealed class NotifyCloudMessage(string type, IMessage message) : NotifyQueueData(type)
{
    /// <summary>
    /// Null until a reward is first handled. An empty list also counts as handled, so an unreadable
    /// reward is not parsed again.
    /// </summary>
    private List<LootParams>? granted;

    public override bool IsShowOnly { get; set; }

    public override Task Notify()
    {
        if (message.Type == MessageType.Message)
        {
            PanelManager.ShowNotice(message.Message, translate: false, ENotice.OnlyYes);
        }
        else if (message.Type == MessageType.Reward)
        {
            granted ??= Rewards.Grant(ReadLoot());
            if (granted.Count > 0)
                PanelManager.ShowRewards(granted, isLoot: false).SetTitle(message.Title);
        }

        return Task.CompletedTask;
    }

    private List<LootParams> ReadLoot()
    {
        try
        {
            // The whole list is built inside the try, before anything is credited, so one
            // unreadable part voids the entire reward.
            return [.. message.Message.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(static text => new LootParams(text))];
        }
        catch (FormatException error)
        {
            Logger.LogWarning($"[Messages] the reward \"{message.Title}\" cannot be read: {error.Message}");
            return [];
        }
    }
}
