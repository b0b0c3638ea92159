namespace Game.Guilds;

/// <summary>Creates the guild events while the player is in a guild. Leaving the guild removes them and resets today's plays.</summary>
public sealed class GuildEventListener(GameGuildService service, GuildEventServices events)
{
    private bool hasEvents;

    public void StartListener()
    {
        service.OnGuildChange += FollowGuild;
        service.OnMemberChange += (_, member) =>
        {
            if (member.GuildId == "")
                ResetPlays();
        };
    }

    public void ResetPlays() => events.Save.Clear();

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
