namespace GuildStore;

/// <summary>Founding, joining, leaving and leading. Each rule makes all of its tests before it writes.</summary>
internal static class GuildRules
{
    extension(Call call)
    {
        public async Task<Answer> CreateGuild(Guild wish)
        {
            Guild guild = call.Found(wish);
            if (await call.Records.Member(call.Player, locks: true) is not { } founder)
                return Answer.Failure(GuildFailures.NoMember);
            if (founder.GuildId != "")
                return Answer.Failure(GuildFailures.AlreadyInAGuild);

            guild.GuildId = await call.Records.NewGuildId(call.Now);
            await call.Admit(founder, guild);
            await call.Records.WriteLog(guild.GuildId, EGuildLog.CreateGuild, founder.Name, guild.GuildName!);
            return Answer.With(guild);
        }

        public async Task<Answer> AddMember(string playerId, string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) is not { } guild)
                return Answer.Failure(GuildFailures.NoGuildToJoin);
            if (guild.GuildMembers.Contains(playerId))
                return Answer.Failure(GuildFailures.AlreadyInThisGuild);

            bool isAccepted = playerId != call.Player;
            Checks.RequireRight(isAccepted ? call.Leads(guild) : guild.GuildJoinType == EGuildJoin.FreeJoin);
            if (await call.Records.Member(playerId, locks: true) is not { } member)
                return Answer.Failure(GuildFailures.NoMember);
            if (member.GuildId != "")
                return Answer.Failure(GuildFailures.AlreadyInAGuild);
            if (guild.IsMaxMember)
                return Answer.Failure(GuildFailures.Full);
            if (!isAccepted && member.Level < guild.GuildMinLevel)
                return Answer.Failure(GuildFailures.LevelTooLow);
            if (isAccepted && !(await call.Records.RequestsFrom(playerId)).Exists(request => request.GuildId == guildId))
                return Answer.Failure(GuildFailures.NoRequest);

            await call.Admit(member, guild);
            await call.Records.WriteLog(guildId, EGuildLog.AcceptJoin, member.Name);
            return Answer.Done;
        }

        /// <summary>Refused for the leader, as only <see cref="DeleteGuild"/> may delete the guild. The player may have become the leader a moment ago.</summary>
        public async Task<Answer> LeaveGuild(string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) is not { } guild)
                return Answer.Failure(GuildFailures.NoGuild);
            if (call.Leads(guild))
                return Answer.Failure(GuildFailures.LeaderStays);
            if (!guild.GuildMembers.Remove(call.Player))
                return Answer.Failure(GuildFailures.LeaverIsNotInGuild);

            await call.Records.Put(guild);
            await call.Records.WriteLog(guildId, EGuildLog.Left, await call.Release(call.Player));
            return Answer.Done;
        }

        public async Task<Answer> KickMember(string playerId, string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) is not { } guild || !call.Leads(guild))
                return Answer.Failure(GuildFailures.NotLeader);
            if (playerId == call.Player)
                return Answer.Failure(GuildFailures.KickingOneself);
            if (await call.Records.Member(playerId, locks: true) is { } member && member.GuildId != guildId)
                return Answer.Failure(GuildFailures.OtherIsNotInGuild);
            if (!guild.GuildMembers.Remove(playerId))
                return Answer.Done;

            await call.Records.Put(guild);
            await call.Records.WriteLog(guildId, EGuildLog.Kick, (await call.Records.Member(call.Player))?.Name ?? "", await call.Release(playerId));
            return Answer.Done;
        }

        public async Task<Answer> PromoteMember(string playerId, string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) is not { } guild || !call.Leads(guild))
                return Answer.Failure(GuildFailures.NotLeader);
            if (!guild.GuildMembers.Contains(playerId))
                return Answer.Failure(GuildFailures.OtherIsNotInGuild);

            guild.GuildCreatorUID = playerId;
            await call.Records.Put(guild);
            call.Records.Touch(ENode.GuildRequest, guildId);
            return Answer.Done;
        }

        /// <summary>The chat stays in the database, where no player can read it any more.</summary>
        public async Task<Answer> DeleteGuild(string guildId)
        {
            if (await call.Records.Guild(guildId, locks: true) is not { } guild)
                return Answer.Failure(GuildFailures.NoGuildToDelete);
            if (!call.Leads(guild))
                return Answer.Failure(GuildFailures.NotLeader);

            foreach (string playerId in guild.GuildMembers.Order(StringComparer.Ordinal))
                await call.Release(playerId);
            await call.Records.DeleteRequestsTo(guildId);
            await call.Records.DeleteAllLog(guildId);
            await call.Records.DeleteGuild(guildId);
            return new Answer(EOutcome.Success, GuildFailures.Deleted);
        }

        public async Task<Answer> SendMessage(string guildId, string content)
        {
            Checks.FilledText(content, call.Limits.ChatLength);
            Guild? guild = await call.Records.Guild(guildId, locks: true);
            Checks.RequireRight(guild != null && guild.GuildMembers.Contains(call.Player));
            return Answer.With(await call.Records.Append(new RecordPath(ENode.Chat, guildId),
                number => new Message(call.Player, content, call.Now, guildId) { MessageId = Entry.KeyOf(number) }));
        }

        public bool Leads(Guild guild) => guild.GuildCreatorUID == call.Player;

        /// <summary>Copies only the fields that a founder may choose. Members and points in the request are ignored.</summary>
        private Guild Found(Guild wish)
        {
            Checks.Require(Enum.IsDefined(wish.GuildJoinType), "The join type is unknown.");
            Guild guild = new()
            {
                GuildCreatorUID = call.Player,
                GuildName = Checks.Name(wish.GuildName, call.Limits.NameLength),
                GuildDescription = wish.GuildDescription is { } text ? Checks.WithoutInvisibleMarks(Checks.Text(text, call.Limits.DescriptionLength)) : null,
                GuildJoinType = wish.GuildJoinType,
                GuildRegion = Checks.SmallNumber(wish.GuildRegion),
                GuildMinLevel = Checks.SmallNumber(wish.GuildMinLevel),
            };
            foreach (EGuildEditFlag part in Enum.GetValues<EGuildEditFlag>())
                guild.GuildFlag[part] = Checks.SmallNumber(wish.GuildFlag[part]);
            return guild;
        }

        private async Task Admit(Member member, Guild guild)
        {
            member.GuildId = guild.GuildId!;
            guild.AddMember(member.PlayerId);
            await call.Records.Put(guild);
            await call.Records.Put(member);
            await call.Records.Put(new GuildActivityPackage(member.PlayerId));
            await call.Records.DeleteRequestsFrom(member.PlayerId);

            // A returning member may still have watches on these records.
            call.Records.Touch(ENode.Chat, member.GuildId);
            guild.GuildMembers.ForEach(mate => call.Records.Touch(ENode.GuildActivity, mate));
        }

        /// <summary>Removes a player's guild id and activity record, and returns the player's name.</summary>
        private async Task<string> Release(string playerId)
        {
            Member? member = await call.Records.Member(playerId, locks: true);
            await call.Records.DeleteActivity(playerId);
            if (member == null)
                return "";

            member.GuildId = "";
            await call.Records.Put(member);
            return member.Name;
        }
    }
}
