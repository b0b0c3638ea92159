using GuildProtocol;

namespace Game.Guilds;

/// <summary>Events of the guild screens.</summary>
public static class GuildEvents
{
    extension(EventKey)
    {
        public static EventKey PickFlagEvent => new(30032);

        public static EventKey<GuildFlagModel> SaveImageGuild => new(30033);

        /// <summary>The id of the picked region.</summary>
        public static EventKey<int> GuildRegion => new(30034);

        /// <summary>The player has chosen this hero for a guild event.</summary>
        public static EventKey<GuildEventHero> GuildEventSelectHero => new(30036);
    }
}
