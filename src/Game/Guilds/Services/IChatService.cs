using GuildProtocol;

namespace Game.Guilds;

/// <summary>A guild's chat, for its members.</summary>
public interface IChatService
{
    /// <summary>Raised for each message of the guild given to <see cref="SetListenerToGuild"/>, the newest existing ones first.</summary>
    event Action<Message>? OnBroadcastMessageReceive;

    /// <summary>Returns the stored message, with the id and date that the store gave it.</summary>
    Task<ResponseData<Message>> SendMessage(Message message, string guildId);

    /// <summary>The newest messages, at most 200, oldest first.</summary>
    Task<ResponseData<List<Message>>> GetAllMessages(string guildId, int limit);

    /// <summary>Replaces the guild that was listened to before.</summary>
    void SetListenerToGuild(string guildId);
}
