namespace Game.Guilds;

/// <summary>Whether a play of a guild event may start, or the reason why not.</summary>
public enum EGuildPlay
{
    Allowed,

    /// <summary>The player has no guild or does not own the hero, or another battle is being started.</summary>
    Unavailable,
    NotToday,
    HeroPlayed,
    NoAttempts,
}
