/*
 * Leads each command or query of a connected player to its rule, after testing the ids, numbers
 * and actor it carries. The rules are extension methods on Call, such as those in ActivityRules,
 * and take the records, player, limits and time from it. A broken check throws
 * GuildRefusedException before the rule runs, while a rule can also refuse with a failure answer.
 */
namespace GuildStore;

/// <summary>The context of the request that the rules work on.</summary>
/// <param name="Player">The player of the connection.</param>
internal sealed record Call(Records Records, string Player, GuildLimits Limits, DateTime Now)
{
    /// <summary>Refuses a request that names somebody else as its actor.</summary>
    public Call As(string actor)
    {
        // Player comes from the connection and actor from the request, so the two must agree
        // before a rule acts in that name.
        Checks.RequireRight(actor == Player);
        return this;
    }

    /// <summary>
    /// Where a command names its actor, As comes first in the arm. Others, such as Donate and
    /// ClaimCrate, name none and act for Player. Calls to extension methods need "this." inside the
    /// record. A new command needs an arm here, or it ends in the exception.
    /// </summary>
    public async Task<Answer> Execute(Command command) => command switch
    {
        PutMember put => await As(put.Actor).PutMember(put.Name, put.Level),
        PutLoadout put => await As(put.Actor).PutLoadout(put.Loadout),
        ChangeValue change => await this.ChangeValue(Checks.Path(change.Path), change.Fields, change.Json),
        CreateGuild create => await As(create.Guild.GuildCreatorUID ?? "").CreateGuild(create.Guild),
        AddMember add => await this.AddMember(Checks.Id(add.PlayerId), Checks.Id(add.GuildId)),
        LeaveGuild leave => await As(leave.Actor).LeaveGuild(Checks.Id(leave.GuildId)),
        KickMember kick => await As(kick.Actor).KickMember(Checks.Id(kick.PlayerId), Checks.Id(kick.GuildId)),
        PromoteMember promote => await As(promote.Actor).PromoteMember(Checks.Id(promote.PlayerId), Checks.Id(promote.GuildId)),
        DeleteGuild delete => await As(delete.Actor).DeleteGuild(Checks.Id(delete.GuildId)),
        SendRequest send => await As(send.Actor).SendRequest(Checks.Id(send.GuildId)),
        DeleteRequest delete => await this.DeleteRequest(Checks.Id(delete.PlayerId), Checks.Id(delete.GuildId)),
        DeleteAllRequests delete => await As(delete.Actor).DeleteAllRequests(),
        SendMessage send => await As(send.Actor).SendMessage(Checks.Id(send.GuildId), send.Content),
        CreateActivity create => await As(create.Actor).CreateActivity(),
        DeleteActivity delete => await As(delete.Actor).DeleteActivity(),
        Donate donate => await this.Donate(Checks.Number(donate.Points, Limits.Donation)),
        ClaimCrate claim => await this.ClaimCrate(claim.CrateId),
        ClaimMilestone claim => await this.ClaimMilestone(claim.MilestoneId),
        BuyShopItem buy => await this.BuyShopItem(buy.ItemId),
        _ => throw new NotImplementedException($"{command.GetType().Name} has no rule."),
    };

    /// <summary>
    /// Limits are treated in two ways: for entries a limit of -5 becomes 0 and one that is too high
    /// becomes EntriesPerRead, but for a guild page either is refused. A player can list only their
    /// own requests, because As compares the id with Player.
    /// </summary>
    public async Task<Answer> Execute(Query query) => query switch
    {
        ReadRecord read => new Answer(EOutcome.Success, Json: await this.ReadRecord(Checks.Path(read.Path))),
        ReadEntries read => Answer.With(await this.ReadEntries(Checks.Path(read.Path), Math.Clamp(read.Limit, 0, GuildLimits.EntriesPerRead))),
        ReadMembers read => Answer.With(await this.ReadMembers(read.PlayerIds)),
        ReadGuildOf read => await Records.GuildOf(Checks.Id(read.PlayerId)) is { } guild ? Answer.With(guild) : Answer.Failure(GuildFailures.NotInAnyGuild),
        ReadGuildPage read => Answer.With(await Records.GuildPage(Checks.Number(read.Start), Checks.Number(read.Limit, GuildLimits.GuildsPerRead))),
        SearchGuilds search => Answer.With(await Records.SearchGuilds(Checks.Text(search.Text, Limits.DescriptionLength))),
        ReadRequestsFrom read => Answer.With(await As(read.PlayerId).Records.RequestsFrom(Player)),
        _ => throw new NotImplementedException($"{query.GetType().Name} has no rule."),
    };
}
