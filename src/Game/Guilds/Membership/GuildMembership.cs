using Game.Core;
using Game.Data;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Founding, joining, leaving and leading, each with its tests and notices. Nothing follows from a command that has failed.</summary>
public sealed class GuildMembership(GameGuildService guilds, GuildCalls calls, GuildBadWordTable badWords, DatasaveManager saves) : Service
{
    private const float PauseBeforeHall = 0.3f;

    private readonly ValueConfigSearch cost = new("[Guild]CostCreated", "Gem;1000");

    private string PlayerId => guilds.Member.PlayerId;

    /// <summary>A price with a range is drawn anew by each call.</summary>
    public ResourceData DrawFoundingPrice() => new(cost.StringValue);

    /// <summary>The outbox takes the price first and refunds it if the store refuses.</summary>
    public async Task Found(Guild guild, ResourceData price)
    {
        string? mistake = string.IsNullOrWhiteSpace(guild.GuildName) ? "Guild/Name guild not allowed empty"
            : string.IsNullOrWhiteSpace(guild.GuildDescription) ? "Guild/Description guild not allowed empty"
            : badWords.Catches(guild.GuildName) || badWords.Catches(guild.GuildDescription) ? "Guild/Please don't use bad words"
            : null;
        if (Refuses(mistake) || Shortage.Answer(price))
            return;

        guild.GuildCreatorUID = PlayerId;
        guild.AddMember(PlayerId);
        if (!await calls.Command(() => OwnMove(guilds.GuildService.CreateGuild(guild, price)), GuildCalls.Pending, "Guild/Error when create guild!"))
            return;

        await Wait(PauseBeforeHall);
        if (await Until(() => guilds.OwnGuild != null, IGuildConnection.DefaultTimeout) && IHomeScreen.Current is Panel home && PanelManager.Instance?.Top == home)
            home.Run(home.LeaveFor<UIGuildHallPanel>(static hall => hall.ShowFounded()));
    }

    public async Task Join(Guild guild)
    {
        if (MustWait() || Refuses(FullKey(guild) ?? LevelKey(guild)))
            return;

        if (await calls.Command(() => guilds.GuildService.AddMemberGuild(PlayerId, guild.GuildId!)))
            GuildCalls.Tell("Guild/You're joined this guild");
    }

    public async Task Request(Guild guild)
    {
        if (Refuses(FullKey(guild)) || MustWait() || Refuses(LevelKey(guild)))
            return;

        if (await calls.Command(() => WithOwnRequests(guilds.RequestService.SendRequest(PlayerId, guild.GuildId!))))
            GuildCalls.Tell("Guild/You're requested to this guild");
    }

    public async Task CancelRequest(Guild guild)
    {
        if (await calls.Command(() => WithOwnRequests(guilds.RequestService.DeleteRequest(PlayerId, guild.GuildId!))))
            GuildCalls.Tell("Guild/You're cancelled request to this guild");
    }

    /// <summary>A player who became the leader while he was being asked would delete the guild by leaving it.</summary>
    public async Task Leave(Guild guild)
    {
        if (!Refuses(guilds.IsLeader ? "Guild/Reason_LeaderStays" : null))
            await Quit(() => guilds.GuildService.LeaveGuild(PlayerId, guild.GuildId!), "Guild/You're left guild");
    }

    public Task Delete(Guild guild) => Quit(() => guilds.GuildService.DeleteGuild(PlayerId, guild.GuildId!), "Guild/You deleted your guild!");

    public async Task Kick(Member member)
    {
        if (Refuses(guilds.OwnGuild?.GuildMembers.Contains(member.PlayerId) == true ? null : "Guild/This user not in guild!"))
            return;

        if (await calls.Command(() => guilds.GuildService.KickMember(PlayerId, guilds.Member.GuildId, member.PlayerId)))
            GuildCalls.Tell("Guild/Kick success");
    }

    public async Task Promote(Member member)
    {
        if (!Refuses(guilds.IsLeader ? null : "Guild/You're not owner"))
            await calls.Command(() => guilds.GuildService.PromoteLeaderToMember(PlayerId, member.PlayerId, guilds.Member.GuildId));
    }

    public Task Accept(GuildRequest request) => calls.Command(() => guilds.GuildService.AddMemberGuild(request.MemberId, request.GuildId));

    public Task Decline(GuildRequest request) => calls.Command(() => guilds.RequestService.DeleteRequest(request.MemberId, request.GuildId));

    /// <summary>Asks before a move that cannot be taken back. The question closes with the guild screens.</summary>
    /// <param name="key">Its text has a place for the name.</param>
    /// <param name="name">Written by another player.</param>
    /// <param name="move">Runs on Yes.</param>
    public void Confirm(string key, string? name, Func<Task> move) =>
        PanelManager.Open<UIGuildQuestionPanel>(question => question.Show(LocalizeText.GetLocalize(key, name), () => Run(move())));

    private static string? FullKey(Guild guild) => guild.IsMaxMember ? "Guild/Max Member" : null;

    private static bool Refuses(string? reason)
    {
        if (reason != null)
            GuildCalls.Tell(reason);
        return reason != null;
    }

    private string? LevelKey(Guild guild) => guilds.Member.Level < guild.GuildMinLevel ? "Guild/Your level is not enough to join" : null;

    private bool MustWait()
    {
        if (saves.General.CanJoinGuild || saves.User.IsJoinedGuild)
            return false;

        GuildCalls.Tell("Guild/You needs wait to join new guild", saves.General.TimeToJoinGuild.ConvertTimeToString());
        return true;
    }

    private async Task Quit(Func<Task<BaseResponse>> send, string done)
    {
        if (!await calls.Command(() => OwnMove(send())))
            return;

        saves.General.SetLastTimeLeftGuild();
        GuildCalls.Tell(done);
    }

    /// <summary>After a success the member listener clears the lock; a lock that stayed would hide the next real kick.</summary>
    private async Task<T> OwnMove<T>(Task<T> command) where T : BaseResponse
    {
        T? answer = null;
        guilds.IsLockUpdateListenMemberChange = true;
        try
        {
            return answer = await command;
        }
        finally
        {
            guilds.IsLockUpdateListenMemberChange &= answer is { Success: true };
        }
    }

    private async Task<BaseResponse> WithOwnRequests(Task<BaseResponse> command)
    {
        BaseResponse answer = await command;
        await guilds.UpdateRequestFromUser();
        return answer;
    }
}
