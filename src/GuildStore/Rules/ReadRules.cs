namespace GuildStore;

/// <summary>Read permissions. They are checked after the data is read, so a player never gets what was written after losing access.</summary>
internal static class ReadRules
{
    extension(Records records)
    {
        /// <summary>The JSON text of a record that is no list; null if there is none.</summary>
        public async Task<string?> Json(RecordPath path) => path.Node switch
        {
            ENode.Guild => Write(await records.Guild(path.Id)),
            ENode.Member => await records.MemberJson(path.Id),
            ENode.Loadout => await records.LoadoutJson(path.Id),
            ENode.GuildActivity => Write(await records.Activity(path.Id)),
            ENode.GuildRequest => await records.RequestsTo(path.Id) is [_, ..] all ? Write(new RequestsToGuild(all.ToDictionary(static one => one.MemberId))) : null,
            _ => throw new GuildRefusedException("A list is read entry by entry."),
        };

        /// <summary>The players who may read a record; null for everybody.</summary>
        /// <param name="exists">False for a missing record. Every player may see that an activity record is missing.</param>
        public async Task<List<string>?> Readers(RecordPath path, bool exists = true) => path.Node switch
        {
            ENode.Guild or ENode.Member or ENode.Loadout => null,
            ENode.GuildActivity => exists ? (await records.GuildOf(path.Id))?.GuildMembers ?? [path.Id] : null,
            ENode.GuildRequest => await records.Guild(path.Id) is { } guild ? [guild.GuildCreatorUID!] : null,
            _ => (await records.Guild(path.Id))?.GuildMembers ?? [],
        };
    }

    extension(Call call)
    {
        public async Task<string?> ReadRecord(RecordPath path)
        {
            string? json = await call.Records.Json(path);
            Checks.RequireRight((await call.Records.Readers(path, json != null))?.Contains(call.Player) ?? true);
            return json;
        }

        public async Task<List<Entry>> ReadEntries(RecordPath path, int limit)
        {
            Checks.Require(path.IsList, "Only chat and log have entries.");
            List<Entry> entries = await call.Records.NewestEntries(path, after: 0, last: long.MaxValue, limit);
            if (await call.Records.Guild(path.Id) is not { } guild)
                return [];

            Checks.RequireRight(guild.GuildMembers.Contains(call.Player));
            return entries;
        }

        public Task<List<string>> ReadMembers(List<string> ids)
        {
            Checks.Number(ids.Count, GuildLimits.MembersPerRead);
            return call.Records.MembersJson(ids.ConvertAll(Checks.Id));
        }
    }

    private static string? Write<T>(T? record) where T : class => record == null ? null : GuildJson.Write(record);
}
