using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>The place of one record, which is the unit of reading and watching.</summary>
/// <param name="Id">A guild id or a player id, depending on the node.</param>
public readonly record struct RecordPath(ENode Node, string Id)
{
    /// <summary>Chat and log only grow, and are read entry by entry.</summary>
    [JsonIgnore]
    public bool IsList => Node is ENode.Chat or ENode.GuildLog;

    /// <summary>Splits a path such as "/abc/GuildPoint" below a node into its record and the fields within it.</summary>
    public static (RecordPath Record, string[] Fields) Split(ENode node, string path)
    {
        string[] pieces = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return pieces.Length == 0 ? (new RecordPath(node, ""), []) : (new RecordPath(node, pieces[0]), pieces[1..]);
    }

    /// <summary>The reverse of <see cref="ToString"/>.</summary>
    public static RecordPath? Parse(string text) =>
        text.Split('/') is [var name, var id] && Enum.TryParse(name, out ENode node) ? new RecordPath(node, id) : null;

    public override string ToString() => $"{Node}/{Id}";
}
