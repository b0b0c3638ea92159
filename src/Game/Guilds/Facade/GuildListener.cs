using GuildProtocol;

namespace Game.Guilds;

/// <summary>Updates the record of the player's guild from the store, and notifies the player when the leader changes.</summary>
public sealed class GuildListener(GameGuildService service) : IDisposable
{
    private string? lastGuildListener;
    private bool isJoinPending;

    /// <param name="announcesJoin">Notifies the player of the acceptance, as soon as the guild's record has arrived.</param>
    public void SubscribeGuildChange(bool announcesJoin = false)
    {
        Dispose();
        if (service.Member.GuildId == "")
            return;

        isJoinPending = announcesJoin;
        service.GuildService.SubscribeGuildChange(lastGuildListener = service.Member.GuildId, Changed);
    }

    public void Dispose()
    {
        if (lastGuildListener != null)
            service.GuildService.UnsubscribeGuildChange(lastGuildListener, Changed);
        lastGuildListener = null;
    }

    private void Changed(GuildSnapshot snapshot)
    {
        string? currentCreatorUID = service.OwnGuild?.GuildCreatorUID;
        Guild? guild = snapshot.As<Guild>();
        service.SetGuild(guild);
        if (guild == null)
            return;

        // The player's own guild was founded late by the outbox, so nobody has accepted a request.
        if (isJoinPending && !service.IsLeader)
            service.Announce("accept guild", "Guild/You were accepted to this guild");
        isJoinPending = false;

        if (currentCreatorUID == null || currentCreatorUID == guild.GuildCreatorUID)
            return;

        if (service.IsLeader)
            service.Announce("be-guild-leader", "Guild/You are being guild leader!");
        else
            service.Announce("guild-change-leader", "Guild/Guild changed leader");
    }
}
