/*
 * Reads and writes guilds, the requests between players and guilds, and the numbered chat and log
 * entries, as JSON beside the columns that SQL filters and sorts by. Reads of guilds and requests
 * end in Guilds or Requests, which turn rows into objects. Their writes go through Change, or add
 * to changes themselves where only the deleted rows tell which guilds are affected. A new entry
 * takes the number after the highest stored one, so Append depends on the guild's lock.
 */
using Dapper;

namespace GuildStore;

internal sealed partial class Records
{
    /// <summary>
    /// Guilds reads the columns by position, so json must stay first and points second.
    /// </summary>
    private const string SelectGuilds = "SELECT json, points FROM guilds";

    public async Task<Guild?> Guild(string id, bool locks = false) => (await Guilds($"{SelectGuilds} WHERE id = @id{Lock(locks)}", new { id })).SingleOrDefault();

    /// <summary>
    /// Without a member record the subquery gives NULL, which equals no id, so the result is null.
    /// </summary>
    public async Task<Guild?> GuildOf(string playerId, bool locks = false) =>
        (await Guilds($"{SelectGuilds} WHERE id = (SELECT guild_id FROM members WHERE id = @playerId){Lock(locks)}", new { playerId })).SingleOrDefault();

    /// <summary>Empty for a player without a guild.</summary>
    public async Task<string> GuildIdOf(string playerId) => await Text("SELECT guild_id FROM members WHERE id = @playerId", new { playerId }) ?? "";

    /// <summary>The guilds before the page are counted in the index, without reading their records.</summary>
    public Task<List<Guild>> GuildPage(int start, int limit) =>
        Guilds($"{SelectGuilds} WHERE id >= (SELECT id FROM guilds ORDER BY id LIMIT 1 OFFSET @start) ORDER BY id LIMIT @limit", new { start, limit });

    /// <summary>
    /// The text may stand in the name or the description, since Put joins both in search_text. The
    /// line break between them keeps a match from spanning the two, because Checks.Text refuses
    /// control characters in a search.
    /// </summary>
    public Task<List<Guild>> SearchGuilds(string text) =>
        Guilds($"{SelectGuilds} WHERE {database.Find}(search_text, @text) > 0 ORDER BY id LIMIT {GuildLimits.GuildsPerRead}", new { text });

    /// <summary>Ids are the time of founding, raised where necessary to keep them unique and in order.</summary>
    public async Task<string> NewGuildId(DateTime now)
    {
        // The counter stays locked, so two foundings cannot take the same number. With 1000
        // stored, a clock at 990 gives 1001 and a clock at 5000 gives 5000.
        long number = Math.Max(await Counter("guild", locks: true) + 1, new DateTimeOffset(now).ToUnixTimeMilliseconds());
        await SetCounter("guild", number);
        // Twelve hexadecimal digits with leading zeros make the order of the texts that of the
        // numbers, on which GuildPage relies: 1001 becomes 0000000003e9.
        return $"{number:x12}";
    }

    /// <summary>
    /// Overwrites the points column too, so a guild that was read without its lock could bring back
    /// points from before a donation.
    /// </summary>
    public Task Put(Guild guild) => Change(ENode.Guild, guild.GuildId!, """
        INSERT INTO guilds (id, points, search_text, json) VALUES (@GuildId, @GuildPoint, @search, @json)
        ON CONFLICT (id) DO UPDATE SET points = excluded.points, search_text = excluded.search_text, json = excluded.json
        """, new
    {
        guild.GuildId,
        guild.GuildPoint,
        search = $"{guild.GuildName}\n{guild.GuildDescription}",
        json = GuildJson.Write(guild),
    });

    /// <summary>
    /// Leaves the JSON as it is. Any points in it may be out of date, which does no harm because
    /// Guilds replaces them with the column's value.
    /// </summary>
    public Task PutPoints(string id, int points) => Change(ENode.Guild, id, "UPDATE guilds SET points = @points WHERE id = @id", new { id, points });

    public Task DeleteGuild(string id) => Change(ENode.Guild, id, "DELETE FROM guilds WHERE id = @id", new { id });

    public Task<List<GuildRequest>> RequestsTo(string guildId) => Requests("SELECT json FROM requests WHERE guild_id = @guildId ORDER BY player_id", new { guildId });

    public Task<List<GuildRequest>> RequestsFrom(string playerId) => Requests("SELECT json FROM requests WHERE player_id = @playerId ORDER BY guild_id", new { playerId });

    public Task Put(GuildRequest request) => Change(ENode.GuildRequest, request.GuildId,
        "INSERT INTO requests (guild_id, player_id, json) VALUES (@GuildId, @MemberId, @json) ON CONFLICT (guild_id, player_id) DO UPDATE SET json = excluded.json",
        new { request.GuildId, request.MemberId, json = GuildJson.Write(request) });

    /// <summary>Keeps the newest requests to a guild, and the newest from a player.</summary>
    public async Task DeleteOldRequests(string guildId, string playerId, int kept)
    {
        // The first pass trims the guild's list, the second the player's, which can reach into
        // other guilds.
        foreach (string list in (string[])["guild_id = @guildId", "player_id = @playerId"])
        {
            // The date of the request at position kept is the limit, and only older ones go. With
            // dates 50, 40, 30, 20 and kept 3, the limit is 30 and 20 is deleted. Requests that
            // share the limit's date stay. With fewer than kept requests the limit is NULL and
            // nothing is deleted.
            List<string> guilds = await List<string>($"""
                DELETE FROM requests WHERE {list}
                AND {Schema.RequestDate} < (SELECT {Schema.RequestDate} FROM requests WHERE {list} ORDER BY 1 DESC LIMIT 1 OFFSET @kept - 1) RETURNING guild_id
                """, new { guildId, playerId, kept });
            guilds.ForEach(id => changes.Add(ENode.GuildRequest, id));
        }
    }

    public Task DeleteRequest(string playerId, string guildId) =>
        Change(ENode.GuildRequest, guildId, "DELETE FROM requests WHERE guild_id = @guildId AND player_id = @playerId", new { playerId, guildId });

    public Task DeleteRequestsTo(string guildId) => Change(ENode.GuildRequest, guildId, "DELETE FROM requests WHERE guild_id = @guildId", new { guildId });

    public async Task<List<GuildRequest>> DeleteRequestsFrom(string playerId)
    {
        // Deleting and reading in one statement yields exactly the deleted records, which name the
        // guilds to note.
        List<GuildRequest> requests = await Requests("DELETE FROM requests WHERE player_id = @playerId RETURNING json", new { playerId });
        requests.ForEach(request => changes.Add(ENode.GuildRequest, request.GuildId));
        return requests;
    }

    /// <summary>0 for an empty list.</summary>
    public Task<long> LastNumber(RecordPath list) =>
        connection.ExecuteScalarAsync<long>($"SELECT COALESCE(MAX(number), 0) FROM {TableOf(list)} WHERE guild_id = @Id", new { list.Id });

    /// <summary>The newest entries of those after one number and up to another, oldest first.</summary>
    public async Task<List<Entry>> NewestEntries(RecordPath list, long after, long last, int limit)
    {
        // Descending order makes the limit keep the newest: after 2, up to 10, with limit 3, it
        // reads 10, 9, 8, which are then reversed to 8, 9, 10.
        string sql = $"SELECT number, json FROM {TableOf(list)} WHERE guild_id = @Id AND number > @after AND number <= @last ORDER BY number DESC LIMIT @limit";
        List<Entry> entries = (await List<(long Number, string Json)>(sql, new { list.Id, after, last, limit })).ConvertAll(static row => new Entry(row.Number, row.Json));
        entries.Reverse();
        return entries;
    }

    /// <summary>The guild must be locked, so that entries are committed in the order of their numbers.</summary>
    public async Task<T> Append<T>(RecordPath list, Func<long, T> createEntry)
    {
        // An empty list starts at 1. Without the guild's lock two calls could read the same last
        // number.
        long number = await LastNumber(list) + 1;
        T entry = createEntry(number);
        await Change(list.Node, list.Id, $"INSERT INTO {TableOf(list)} (guild_id, number, json) VALUES (@Id, @number, @json)", new { list.Id, number, json = GuildJson.Write(entry) });
        return entry;
    }

    /// <summary>
    /// The number is not passed to the log entry; it is stored in the row's own column only.
    /// </summary>
    public Task WriteLog(string guildId, EGuildLog type, params List<string> names) =>
        Append(new RecordPath(ENode.GuildLog, guildId), _ => new GuildLog { Type = type, Context = names });

    /// <summary>
    /// With the rows gone LastNumber gives 0, so the guild's next log entry has number 1 again.
    /// </summary>
    public Task DeleteAllLog(string guildId) => connection.ExecuteAsync("DELETE FROM guild_log WHERE guild_id = @guildId", new { guildId });

    /// <summary>
    /// Every node but Chat leads to guild_log, so a further kind of list needs its own case here.
    /// </summary>
    private static string TableOf(RecordPath list) => list.Node == ENode.Chat ? "chat" : "guild_log";

    /// <summary>
    /// Takes a SELECT or a DELETE with RETURNING, as long as json is the only column.
    /// </summary>
    private async Task<List<GuildRequest>> Requests(string sql, object arguments) =>
        (await List<string>(sql, arguments)).ConvertAll(static json => GuildJson.Read<GuildRequest>(json)!);

    /// <summary>The points have a column of their own, so that donations and the weekly reset do not rewrite the record.</summary>
    private async Task<List<Guild>> Guilds(string sql, object arguments) => (await List<(string Json, long Points)>(sql, arguments)).ConvertAll(static row =>
    {
        Guild guild = GuildJson.Read<Guild>(row.Json)!;
        guild.GuildPoint = (int)row.Points;
        return guild;
    });
}
