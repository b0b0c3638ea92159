using GuildProtocol;

namespace Game.Guilds;

/// <summary>Watches the requests to the player's guild while the player leads it.</summary>
public sealed class GuildRequestListener
{
    private readonly GameGuildService service;
    private string? guildId;

    public GuildRequestListener(GameGuildService service)
    {
        this.service = service;
        service.OnGuildChange += FollowLead;
    }

    /// <summary>A request has arrived or gone.</summary>
    public event Action? OnGuildRequestChange;

    private void FollowLead()
    {
        string? led = service.IsLeader ? service.OwnGuild!.GuildId : null;
        if (led == guildId)
            return;

        if (guildId != null)
            service.RequestService.UnsubscribeRequestChange(guildId, Changed);
        Replace([]);
        if ((guildId = led) != null)
            service.RequestService.SubscribeRequestChange(guildId, Changed);
    }

    private void Changed(GuildSnapshot snapshot) => Replace(snapshot.As<RequestsToGuild>()?.Requests.Values.OrderBy(static request => request.RequestDate).ToArray() ?? []);

    private void Replace(GuildRequest[] requests)
    {
        service.AllRequestJoinMyGuild.Clear();
        service.AllRequestJoinMyGuild.AddRange(requests);
        Listeners.Call(OnGuildRequestChange);
    }
}
