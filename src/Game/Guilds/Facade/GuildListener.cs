using GuildProtocol;

namespace Game.Guilds;

/// <summary>Updates the record of the player's guild from the store, and notifies the player when the leader changes.</summary>
public sealed class GuildListener(GameGuildService service) : IDisposable
{
    /// <summary>Members can hand the lead to each other without end. Between two notices of a kind, only the last change counts.</summary>
    private const float SecondsBetweenNotices = 300;

    private readonly HashSet<string> quiet = [];
    private string? lastGuildListener;
    private string? knownLeader;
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
        lastGuildListener = knownLeader = null;
        quiet.Clear();
    }

    private void Changed(GuildSnapshot snapshot)
    {
        knownLeader ??= service.OwnGuild?.GuildCreatorUID;
        Guild? guild = snapshot.As<Guild>();
        service.SetGuild(guild);
        if (guild == null)
            return;

        // The player's own guild was founded late by the outbox, so nobody has accepted a request.
        if (isJoinPending && !service.IsLeader)
            service.Announce("accept guild", "Guild/You were accepted to this guild");
        isJoinPending = false;
        TellOfLeader();
    }

    private void TellOfLeader()
    {
        string? leader = service.OwnGuild?.GuildCreatorUID;
        (string type, string key) = service.IsLeader ? ("be-guild-leader", "Guild/You are being guild leader!") : ("guild-change-leader", "Guild/Guild changed leader");
        if (leader == null || knownLeader == null || leader == knownLeader || !quiet.Add(type))
            return;

        knownLeader = leader;
        service.Announce(type, key);
        service.Delay(SecondsBetweenNotices, () =>
        {
            quiet.Remove(type);
            TellOfLeader();
        });
    }
}
