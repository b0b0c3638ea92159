namespace GuildProtocol;

/// <summary>A chat message. The store sets everything but its content.</summary>
public sealed class Message
{
    public Message()
    {
    }

    public Message(string sender, string content, DateTime created, string guildId) =>
        (Sender, Content, Created, GuildId) = (sender, content, created, guildId);

    public string? MessageId { get; set; }

    public string? GuildId { get; set; }

    public string? Sender { get; set; }

    public string? Content { get; set; }

    public DateTime Created { get; set; }

    public override string ToString() => $"Id: {MessageId} - MemId: {Sender} - GuildId: {GuildId} - Content: {Content}";
}
