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
    }
}
