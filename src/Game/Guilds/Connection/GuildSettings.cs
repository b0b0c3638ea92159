using GuildProtocol;
using GuildStore;

namespace Game.Guilds;

/// <summary>Where the guild database is. A program adds its settings to the host before the game is built; the default is memory.</summary>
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

    /// <summary>For tools: stands between the game and each link, to delay or cut it.</summary>
    public Func<IGuildLink, IGuildLink>? WrapLink { get; init; }

    /// <summary>For tools: connects as this player, whoever is signed in.</summary>
    public Online.Account? Player { get; init; }
}
