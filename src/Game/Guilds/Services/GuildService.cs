/*
 * Turns guild operations into requests and their answers into guilds or members. Most operations
 * are a single request, but founding a guild goes through the outbox, since it can carry a price.
 * Member lists take two steps: the guild is found first, then MembersOf asks the member service
 * for the ids it lists. A failure in the first step is passed on with its message.
 */
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildService(IGuildConnection connection, GuildOutboxSender outbox, IMemberService members) : CommonService(connection, ENode.Guild), IGuildService
{
    /// <summary>
    /// The founder must be both creator and first member, so the id is entered twice. No price is
    /// charged on this path.
    /// </summary>
    public Task<ResponseData<Guild>> CreateGuild(string userId, string guildName) =>
        CreateGuild(new Guild { GuildCreatorUID = userId, GuildName = guildName, GuildMembers = [userId] });

    public async Task<ResponseData<Guild>> CreateGuild(Guild guild, ResourceData? price = null) => (await outbox.Send(new CreateGuild(guild), price)).Answer.ToResponse<Guild>();

    public Task<ResponseData<Guild>> AddMemberGuild(string userId, string guildId) => Ask<Guild>(new AddMember(userId, guildId));

    public Task<ResponseData<Guild>> GetGuilds(string userId) => Ask<Guild>(new ReadGuildOf(userId));

    public async Task<ResponseData<Guild>> GetGuild(string userId, string guildId)
    {
        ResponseData<Guild> found = await GetGuild(guildId);
        // Membership is checked on the record that was read. A guild that was not found keeps its
        // own failure, so callers can tell NoGuild from NotMember.
        return found.Data is { } guild && !guild.GuildMembers.Contains(userId) ? Failed<Guild>(GuildFailures.NotMember) : found;
    }

    public async Task<ResponseData<Guild>> GetGuild(string guildId) => (await Read(guildId)).As<Guild>() is { } guild ? Found(guild) : Failed<Guild>(GuildFailures.NoGuild);

    public async Task<ResponseData<List<Member>>> GetGuildMembers(string userId, string guildId) => await MembersOf(await GetGuild(guildId));

    public Task<ResponseData<List<Message>>> GetGuildMessages(string userId, string guildId) => throw new NotImplementedException();

    public async Task<ResponseData<Dictionary<string, DateTime>>> GetGuildMembersLastOnlineTime(string userId, string guildId)
    {
        ResponseData<List<Member>> found = await MembersOf(await GetGuilds(userId));
        // Success and message are kept from the member read, and missing data stays null. Player
        // ids serve as keys, so they must be unique in the list.
        return new(found.Success, found.Message, found.Data?.ToDictionary(static member => member.PlayerId, static member => member.LastOnlineTime));
    }

    public Task<BaseResponse> LeaveGuild(string userId, string guildId) => Ask(new LeaveGuild(userId, guildId));

    public Task<ResponseData<Member>> KickMember(string creatorId, string guildId, string memberId) => Ask<Member>(new KickMember(creatorId, guildId, memberId));

    public Task<ResponseData<List<Guild>>> GetRandomGuilds(int guildCount) => throw new NotImplementedException();

    /// <summary>
    /// The huge limit means no limit: the paging ends at the first page that comes back short.
    /// </summary>
    public Task<ResponseData<List<Guild>>> GetAllGuilds() => GetAllGuildsPage(0, int.MaxValue);

    public async Task<ResponseData<List<Guild>>> GetAllGuildsPage(int startIndex, int limit)
    {
        List<Guild> guilds = [];
        while (guilds.Count < limit)
        {
            // Asks for no more than one read allows and no more than is still missing. If a read
            // allowed 10, a limit of 25 would give requests for 10, 10 and 5, starting at 0, 10
            // and 20 after startIndex.
            int wanted = Math.Min(GuildLimits.GuildsPerRead, limit - guilds.Count);
            List<Guild> page = (await Ask<List<Guild>>(new ReadGuildPage(startIndex + guilds.Count, wanted))).Data!;
            guilds.AddRange(page);
            // A page shorter than requested is the last one. When the number of guilds is an exact
            // multiple of the page size, one further, empty page is needed to find the end, unless
            // the limit is reached first.
            if (page.Count < wanted)
                break;
        }

        return Found(guilds);
    }

    public Task<BaseResponse> DeleteGuild(string creatorId, string guildId) => Ask(new DeleteGuild(creatorId, guildId));

    public Task<ResponseData<List<Guild>>> SearchGuild(string guildName) => Ask<List<Guild>>(new SearchGuilds(guildName));

    public void SubscribeGuildChange(string guildId, Action<GuildSnapshot> onChange) => SubscribeChange(guildId, onChange);

    public void UnsubscribeGuildChange(string guildId, Action<GuildSnapshot> onChange) => UnsubscribeChange(guildId, onChange);

    public Task<BaseResponse> PromoteLeaderToMember(string authorId, string memberId, string guildId) => Ask(new PromoteMember(authorId, guildId, memberId));

    /// <summary>
    /// Without a guild the member service is not asked, and the guild's failure message becomes
    /// that of the member list.
    /// </summary>
    private async Task<ResponseData<List<Member>>> MembersOf(ResponseData<Guild> found) =>
        found.Data is { } guild ? await members.GetMembers(guild.GuildMembers) : Failed<List<Member>>(found.Message);
}
