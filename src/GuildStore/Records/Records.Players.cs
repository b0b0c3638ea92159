/*
 * Stores what belongs to a single player: the member record, the loadout and the weekly activity.
 * Put methods insert or overwrite the whole record by id and note the change for its watchers.
 * Methods that lock several rows sort them by id, so that two transactions wait for each other in
 * one direction only. EmptyWeek resets the week for everybody in bulk and marks everything as
 * changed.
 */
using Dapper;

namespace GuildStore;

internal sealed partial class Records
{
    public Task<string?> MemberJson(string id, bool locks = false) => Text("SELECT json FROM members WHERE id = @id" + Lock(locks), new { id });

    public async Task<Member?> Member(string id, bool locks = false) => GuildJson.Read<Member>(await MemberJson(id, locks));

    /// <summary>The records of those that exist, in the order of the ids.</summary>
    public async Task<List<string>> MembersJson(List<string> ids, bool locks = false)
    {
        // Listed needs at least one id; for none it would build "IN (@)", which is not valid SQL.
        if (ids.Count == 0)
            return [];

        (string isListed, DynamicParameters arguments) = Listed(ids);
        // Sorted for the order of locking, not for the result. For c, a and an unknown x, a is
        // locked before c, and the next line returns c, then a.
        Dictionary<string, string> found = (await List<(string, string)>($"SELECT id, json FROM members WHERE id {isListed} ORDER BY id{Lock(locks)}", arguments)).ToDictionary();
        return [.. ids.Where(found.ContainsKey).Select(id => found[id])];
    }

    /// <summary>
    /// Keeps guild_id in step with the record, because GuildOf and GuildIdOf look only at the
    /// column.
    /// </summary>
    public Task Put(Member member) => Change(ENode.Member, member.PlayerId,
        "INSERT INTO members (id, guild_id, json) VALUES (@PlayerId, @GuildId, @json) ON CONFLICT (id) DO UPDATE SET guild_id = excluded.guild_id, json = excluded.json",
        new { member.PlayerId, member.GuildId, json = GuildJson.Write(member) });

    /// <summary>Orders the transactions that touch players who may have no member record yet.</summary>
    public Task LockPlayers(List<string> ids)
    {
        (string isListed, DynamicParameters arguments) = Listed(ids);
        return connection.ExecuteAsync($"SELECT id FROM players WHERE id {isListed} ORDER BY id{Lock(true)}", arguments);
    }

    public Task<string?> LoadoutJson(string id) => Text("SELECT json FROM loadouts WHERE id = @id", new { id });

    public Task Put(string id, LoadoutModel loadout) => Change(ENode.Loadout, id,
        "INSERT INTO loadouts (id, json) VALUES (@id, @json) ON CONFLICT (id) DO UPDATE SET json = excluded.json", new { id, json = GuildJson.Write(loadout) });

    /// <summary>The honour has a column of its own, because the weekly reset keeps it.</summary>
    public async Task<GuildActivityPackage?> Activity(string id, bool locks = false)
    {
        // No row gives null, whereas a row without week_json still gives a record with its honour.
        if (await List<(long Honor, string? Json)>("SELECT honor, week_json FROM activities WHERE id = @id" + Lock(locks), new { id }) is not [var row])
            return null;

        // After CreateActivity or EmptyWeek there is no JSON, so the week starts with a fresh
        // package.
        GuildActivityPackage activity = GuildJson.Read<GuildActivityPackage>(row.Json) ?? new GuildActivityPackage(id);
        activity.GuildHonorPoint = (int)row.Honor;
        return activity;
    }

    public Task Put(GuildActivityPackage activity) => Change(ENode.GuildActivity, activity.MemberId!,
        "INSERT INTO activities (id, honor, week_json) VALUES (@MemberId, @GuildHonorPoint, @json) ON CONFLICT (id) DO UPDATE SET honor = excluded.honor, week_json = excluded.week_json",
        new { activity.MemberId, activity.GuildHonorPoint, json = GuildJson.Write(activity) });

    /// <summary>
    /// An existing row keeps its honour and its week.
    /// </summary>
    public Task CreateActivity(string id) => Change(ENode.GuildActivity, id, "INSERT INTO activities (id, honor) VALUES (@id, 0) ON CONFLICT DO NOTHING", new { id });

    public Task DeleteActivity(string id) => Change(ENode.GuildActivity, id, "DELETE FROM activities WHERE id = @id", new { id });

    /// <summary>Locks all guilds first, so that each donation belongs to exactly one week.</summary>
    public async Task EmptyWeek()
    {
        // ChangeActivity locks the guild before it changes points, so a donation is finished
        // before this reset or waits until after it.
        await connection.ExecuteAsync("SELECT id FROM guilds ORDER BY id" + Lock(true));
        await connection.ExecuteAsync("UPDATE guilds SET points = 0 WHERE points <> 0");
        await connection.ExecuteAsync("UPDATE activities SET week_json = NULL WHERE week_json IS NOT NULL");
        // The bulk updates do not tell which records they changed, so no single ones can be noted.
        changes.IsEverything = true;
    }
}
