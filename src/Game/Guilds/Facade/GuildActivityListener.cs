using GuildProtocol;

namespace Game.Guilds;

/// <summary>Updates the player's points, honour and claims from the store, which also resets them at the end of the week.</summary>
public sealed class GuildActivityListener(GameGuildService service) : IDisposable
{
    private string? memberId;

    public event Action<int>? OnUpdateGuildPoint;

    public event Action<int>? OnUpdateHonorPoint;

    public void StartListener()
    {
        if (service.Member.GuildId != "")
            service.GuildActivityService.SubscribeChange(memberId = service.Member.PlayerId, Changed);
    }

    public void Dispose()
    {
        if (memberId != null)
            service.GuildActivityService.UnsubscribeChange(memberId, Changed);
        service.ActivityPackage = new GuildActivityPackage { MemberId = memberId };
        memberId = null;
    }

    private void Changed(GuildSnapshot snapshot)
    {
        GuildActivityPackage old = service.ActivityPackage;
        GuildActivityPackage activity = service.ActivityPackage = snapshot.As<GuildActivityPackage>() ?? new GuildActivityPackage(snapshot.Key);
        if (activity.GuildPoint != old.GuildPoint)
            Listeners.Call(OnUpdateGuildPoint, activity.GuildPoint);
        if (activity.GuildHonorPoint != old.GuildHonorPoint)
            Listeners.Call(OnUpdateHonorPoint, activity.GuildHonorPoint);
    }
}
