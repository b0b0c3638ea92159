namespace GuildProtocol;

/// <summary>The tabs of the activity screen.</summary>
public enum EGuildActivity
{
    Crate = 0,
    Milestone = 1,
    Leaderboard = 2,
    GuildEvents = 3,
    GuildShop = 4,
}
