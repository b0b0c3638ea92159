using System.Text.Json;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The base of the services: each reads and watches one node of the database.</summary>
public abstract class NodeService(IGuildConnection connection, ENode node)
{
    protected IGuildConnection Connection => connection;

    protected ENode Node => node;

    /// <summary>Parses each text by itself; one that cannot be read is logged and left out.</summary>
    protected static List<T> ReadEach<T>(IEnumerable<string> texts)
    {
        List<T> records = [];
        foreach (string text in texts)
        {
            try
            {
                if (GuildRecords.Read<T>(text) is { } record)
                    records.Add(record);
            }
            catch (JsonException error)
            {
                Logger.LogWarning($"[Guild] a {typeof(T).Name} cannot be read: {error.Message}");
            }
        }

        return records;
    }

    protected static ResponseData<T> Found<T>(T data) => new(Success: true, Data: data);

    protected static ResponseData<T> Failed<T>(string message = "") => new(Success: false, message);

    protected async Task<BaseResponse> Ask(Request request) => (await connection.Ask(request)).ToResponse();

    protected async Task<ResponseData<T>> Ask<T>(Request request)
    {
        Answer answer = await connection.Ask(request);
        return new(answer.Outcome == EOutcome.Success, answer.Message, GuildRecords.Read<T>(answer.Json));
    }

    /// <summary>An empty id, such as the guild id of a player without a guild, names no record.</summary>
    protected async Task<GuildSnapshot> Read(string id) => new(id, id == "" ? null : (await connection.Ask(new ReadRecord(new RecordPath(node, id)))).Json);

    protected async Task<List<T>> ReadEntries<T>(string guildId, int limit) =>
        ReadEach<T>((await Ask<List<Entry>>(new ReadEntries(new RecordPath(node, guildId), limit))).Data!.Select(static entry => entry.Json));

    protected void Subscribe(string path, ENodeEvent kind, Action<GuildSnapshot> handler) => connection.AddListener(new NodeListener(node, path, kind, handler));

    protected void Unsubscribe(string path, ENodeEvent kind, Action<GuildSnapshot> handler) => connection.RemoveListener(new NodeListener(node, path, kind, handler));
}
