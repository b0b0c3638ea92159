using GuildProtocol;

namespace Game.Guilds;

/// <summary>The member records of a guild while a screen shows them. The list and each record are updated live.</summary>
public sealed class GuildRoster(Func<Guild?> guild) : Component
{
    private readonly GameGuildService service = Host.Current.Get<GameGuildService>();
    private readonly List<Member> members = [];
    private List<string> ids = [];

    public override TimeKind Time => TimeKind.Real;

    /// <summary>In the order of joining; a member whose record is not known is left out.</summary>
    public IReadOnlyList<Member> Members => members;

    public bool IsLoading { get; private set; }

    /// <summary>False while the members are being read, and after that has failed.</summary>
    public bool IsKnown => !IsLoading && members.Count > 0;

    /// <summary>The sum of the members' levels.</summary>
    public double Power { get; private set; }

    public int Online { get; private set; }

    /// <summary>Incremented with each change.</summary>
    public int Version { get; private set; }

    /// <returns>Null if fewer members are online.</returns>
    public Member? FindOnline(int place)
    {
        foreach (Member member in members)
        {
            if (member.Status && place-- == 0)
                return member;
        }

        return null;
    }

    protected override void OnEnabled()
    {
        Undo(() => Follow([]));
        Follow(guild()?.GuildMembers ?? []);
        Run(Load());
    }

    protected override void OnUpdate(float delta)
    {
        if (guild()?.GuildMembers is { } now && now != ids)
            Follow(now);
    }

    /// <summary>A single read returns all members at once and, unlike the listeners, fails if the store cannot be reached.</summary>
    private async Task Load()
    {
        IsLoading = members.Count < ids.Count;
        Task<ResponseData<List<Member>>?> read = Host.Current.Get<GuildCalls>().Try(() => service.MemberService.GetMembers(ids), isWanted: () => IsOn);
        await Until(() => read.IsCompleted);
        (await read)?.Data?.ForEach(service.Cache.AddMemberCache);
        IsLoading = false;
        Collect();
    }

    private void Follow(List<string> now)
    {
        foreach (string id in ids.Except(now))
            service.MemberService.UnsubscribeMemberChange(id, Changed);
        foreach (string id in now.Except(ids))
            service.MemberService.SubscribeMemberChange(id, Changed);

        ids = now;
        if (now.Count > 0)
            Collect();
    }

    private void Changed(GuildSnapshot snapshot)
    {
        service.Cache.RemoveMemberCache(snapshot.Key);
        if (snapshot.As<Member>() is { } member)
            service.Cache.AddMemberCache(member);
        Collect();
    }

    private void Collect()
    {
        members.Clear();
        members.AddRange(ids.Select(id => service.Cache.MemberCache.GetValueOrDefault(id)).OfType<Member>());
        (Power, Online) = (members.Sum(static member => (double)member.Level), members.Count(static member => member.Status));
        Version++;
    }
}
