using GuildProtocol;

namespace Game.Guilds;

/// <summary>Updates the player's own member record from the store, and handles joining and leaving a guild.</summary>
public sealed class MemberListener(GameGuildService service) : IDisposable
{
    private string? memberId;

    public void SubscribeMemberChange() => service.MemberService.SubscribeMemberChange(memberId = service.Member.PlayerId, Changed);

    public void Dispose()
    {
        if (memberId != null)
            service.MemberService.UnsubscribeMemberChange(memberId, Changed);
        memberId = null;
    }

    private void Changed(GuildSnapshot snapshot)
    {
        if (snapshot.As<Member>() is not { } member)
            return;

        string before = service.Member.GuildId;
        if (before == member.GuildId)
        {
            service.SetMember(member);
            return;
        }

        bool isOwnCommand = service.IsLockUpdateListenMemberChange;
        service.IsLockUpdateListenMemberChange = false;
        service.MyRequestJoinGuild.Clear();
        BaseGuildDialog.CloseAll();

        // A listener may skip states, so one guild can follow another directly.
        if (before != "")
            Leave(member, isOwnCommand);
        if (member.GuildId != "")
            Join(member, isOwnCommand);
    }

    private void Leave(Member member, bool isOwnCommand)
    {
        if (!isOwnCommand)
            service.Announce("kicked guild", "Guild/You have been kicked from the guild");

        Member outside = member.Clone();
        outside.GuildId = "";
        service.LetGoOfGuild();
        service.SetMember(outside);
    }

    private void Join(Member member, bool isOwnCommand)
    {
        service.SetMember(member);
        service.GuildListener.SubscribeGuildChange(announcesJoin: !isOwnCommand);
        service.ActivityListener.StartListener();
    }
}
