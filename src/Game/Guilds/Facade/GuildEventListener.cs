namespace Game.Guilds;

/// <summary>Creates the guild events while the player is in a guild.</summary>
public sealed class GuildEventListener(GameGuildService service, GuildEventServices events)
{
    private bool hasEvents;

    public void StartListener() => service.OnGuildChange += FollowGuild;

    private void FollowGuild()
    {
        if (hasEvents == (service.OwnGuild != null))
            return;

        hasEvents = !hasEvents;
        if (hasEvents)
            events.InitEvent();
        else
            events.DeleteEvents();
    }
}
