using GuildProtocol;
using GuildStore;

namespace Game.Guilds;

/// <summary>The location of the guild database. A program adds the settings to the host before the game is built; by default the database is in memory.</summary>
public sealed class GuildSettings
{
    /// <summary>Null runs the store inside the game.</summary>
    public GuildAddress? Server { get; init; }

    /// <summary>The folder of the embedded database; null keeps it in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>Names the file of the embedded database.</summary>
    public string Root { get; init; } = Database.DefaultRoot;

    /// <summary>An open store that several games in one process use in place of their own. Its owner closes it.</summary>
    public Store? SharedStore { get; init; }

    /// <summary>For tools: wraps each link, for example to delay or cut it.</summary>
    public Func<IGuildLink, IGuildLink>? WrapLink { get; init; }

    /// <summary>For tools: connects as this player, whichever account is signed in.</summary>
    public Online.Account? Player { get; init; }
}
