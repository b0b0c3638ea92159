using Game.Data;

namespace Game.Guilds;

/// <summary>Commands that cost or pay something. They are saved before they are sent, and removed when their answer has been credited.</summary>
public sealed class GuildOutbox() : BaseDatasave("GuildOutbox")
{
    /// <summary>Oldest first.</summary>
    public List<OutboxEntry> Entries { get; set; } = [];

    /// <summary>The database that each address led to last, so that a command can be addressed without a connection.</summary>
    public Dictionary<string, string> Databases { get; set; } = [];

    public override void Fix() => Entries.RemoveAll(static entry => entry?.ReadCommand() == null);
}
