using GuildProtocol;

namespace Game.Guilds;

/// <summary>Updates the record of the player's guild from the store, and notifies the player when the leader changes.</summary>
public sealed class GuildListener(GameGuildService service) : IDisposable
{
    private string? guildId;
    private bool isJoinPending;

    /// <param name="announcesJoin">Notifies the player of the acceptance, as soon as the guild's record has arrived.</param>
    public void SubscribeGuildChange(bool announcesJoin = false)
    {
        Dispose();
        if (service.Member.GuildId == "")
            return;

        isJoinPending = announcesJoin;
        service.GuildService.SubscribeGuildChange(guildId = service.Member.GuildId, Changed);
    }

    public void Dispose()
    {
        if (guildId != null)
            service.GuildService.UnsubscribeGuildChange(guildId, Changed);
        guildId = null;
    }

    private void Changed(GuildSnapshot snapshot)
    {
        string? leader = service.OwnGuild?.GuildCreatorUID;
        Guild? guild = snapshot.As<Guild>();
        service.SetGuild(guild);
        if (guild == null)
            return;

        // The player's own guild was founded late by the outbox, so nobody has accepted a request.
        if (isJoinPending && !service.IsLeader)
            service.Announce("accept guild", "Guild/You were accepted to this guild");
        isJoinPending = false;

        if (leader == null || leader == guild.GuildCreatorUID)
            return;

        if (service.IsLeader)
            service.Announce("be-guild-leader", "Guild/You are being guild leader!");
        else
            service.Announce("guild-change-leader", "Guild/Guild changed leader");
    }
}
