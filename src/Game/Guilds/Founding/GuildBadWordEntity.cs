namespace Game.Guilds;

public sealed class GuildBadWordEntity
{
    /// <summary>A whole word in small letters.</summary>
    public string Word { get; init; } = "";
}
