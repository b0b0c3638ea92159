namespace GuildStore;

/// <summary>Requests to join a guild.</summary>
internal static class RequestRules
{
    extension(Call call)
    {
        public async Task<Answer> SendRequest(string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) == null)
                return Answer.Failure(GuildFailures.NoGuild);
            if (await call.Records.Member(call.Player, locks: true) is not { } member)
                return Answer.Failure(GuildFailures.NoMember);
            if (member.GuildId != "")
                return Answer.Failure(GuildFailures.AlreadyInAGuild);

            // The oldest make room. If a full list refused new ones, whoever has filled it would keep all others out.
            await call.Records.Put(new GuildRequest(call.Player, guildId, call.Now));
            await call.Records.DeleteOldRequests(guildId, call.Player, call.Limits.OpenRequests);
            return Answer.Done;
        }

        public async Task<Answer> DeleteRequest(string playerId, string guildId)
        {
            Guild? guild = await call.Records.Guild(guildId, locks: true);
            Checks.RequireRight(playerId == call.Player || (guild != null && call.Leads(guild)));
            await call.Records.DeleteRequest(playerId, guildId);
            return Answer.Done;
        }

        public async Task<Answer> DeleteAllRequests() => Answer.With(await call.Records.DeleteRequestsFrom(call.Player));
    }
}
