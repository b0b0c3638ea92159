using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A command that may be sent only by one account to one database.</summary>
public sealed record OutboxEntry
{
    public string Account { get; init; } = "";

    public string Database { get; init; } = "";

    /// <summary>The command's JSON text, with its id.</summary>
    public string Command { get; init; } = "";

    /// <summary>What was paid, to be refunded if the command fails.</summary>
    public EResource PriceResource { get; init; }

    public double Price { get; init; }

    /// <summary>The guild week in which it was ordered.</summary>
    public DateTime Week { get; init; }

    /// <summary>Null if the text is damaged, or holds a command of a later version.</summary>
    public DurableCommand? ReadCommand()
    {
        try
        {
            return GuildJson.ReadRequest(Command) as DurableCommand;
        }
        catch (GuildRefusedException)
        {
            return null;
        }
    }
}
