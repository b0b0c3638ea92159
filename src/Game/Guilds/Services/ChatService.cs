/*
 * Sends and reads a guild's messages, and passes on new ones from one guild at a time to the
 * event's listeners.
 */
using GuildProtocol;

namespace Game.Guilds;

public sealed class ChatService(IGuildConnection connection) : NodeService(connection, ENode.Chat), IChatService
{
    private string? listenedGuild;

    public event Action<Message>? OnBroadcastMessageReceive;

    public Task<ResponseData<Message>> SendMessage(Message message, string guildId) =>
        Ask<Message>(new SendMessage(message.Sender ?? Connection.PlayerId, guildId, message.Content ?? ""));

    /// <summary>
    /// No messages at all is answered as a failure with NoChat, so callers do not receive an empty
    /// list.
    /// </summary>
    public async Task<ResponseData<List<Message>>> GetAllMessages(string guildId, int limit) =>
        await ReadEntries<Message>(guildId, limit) is [_, ..] messages ? Found(messages) : Failed<List<Message>>(GuildFailures.NoChat);

    public void SetListenerToGuild(string guildId)
    {
        // The old guild must be left before listenedGuild is overwritten, as its id is needed to
        // unsubscribe.
        if (listenedGuild != null && listenedGuild != guildId)
            Unsubscribe(listenedGuild, ENodeEvent.ChildAdded, Announce);
        Subscribe(listenedGuild = guildId, ENodeEvent.ChildAdded, Announce);
    }

    private void Announce(GuildSnapshot entry)
    {
        // An entry that does not read as a message is skipped.
        if (entry.As<Message>() is not { } message)
            return;

        Logger.Log($"New message: {message}");
        Listeners.Call(OnBroadcastMessageReceive, message);
    }
}
