using Game.Core;
using GuildProtocol;

namespace Game.Online;

/// <summary>Sends messages to players and shows received ones at home. The game itself fetches none.</summary>
public sealed class CloudMessageService(ICloudMessage store, RemoteConfigHandler remote, NotifyQueueService popups, WebSettings settings) : Service
{
    private const float Timeout = 15;

    private readonly HashSet<IMessage> queuedRewards = [];

    /// <summary>The messages to show.</summary>
    public List<IMessage> Received { get; } = [];

    /// <summary>The messages to send.</summary>
    public List<CloudMessage> Messages { get; } = [];

    /// <summary>Queues the received messages, if the remote switch is on. A reward is queued, and so paid, only once.</summary>
    public void ShowMessage()
    {
        if (remote.GetValue(RemoteConfigKey.cloud_message)?.Boolean != true)
            return;

        foreach (IMessage message in Received)
        {
            if (message.Type != MessageType.Reward || queuedRewards.Add(message))
                popups.EnQueue(new NotifyCloudMessage("cloud-message", message));
        }
    }

    public void Add(string type, string message, int priority, string title) =>
        Messages.Add(new CloudMessage { SecretKey = settings.MessageKey, Type = type, Message = message, Priority = priority, Title = title });

    /// <summary>Replaces the player's stored messages. A failure of the store is passed on.</summary>
    public async Task SendMessages(string userId)
    {
        BaseResponse answer = await Await(store.SendMessages(userId, Messages), Timeout);
        Logger.Log(settings.MessageKey == "" ? answer.Message : answer.Message.Replace(settings.MessageKey, "***"));
    }
}
