using Game.Data;

namespace Game.Guilds;

/// <summary>One of today's plays of a guild event.</summary>
public sealed class HeroSelectedData
{
    [Subject]
    public EHero Hero { get; set; }

    /// <summary>0 until the battle has ended.</summary>
    public int GuildPointClaimed { get; set; }

    public PlayType Type { get; set; }
}
