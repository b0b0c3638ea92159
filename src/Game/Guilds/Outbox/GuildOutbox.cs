using Game.Data;

namespace Game.Guilds;

/// <summary>Commands that were paid for or that pay, from before they are sent until their answer is credited.</summary>
public sealed class GuildOutbox() : BaseDatasave("GuildOutbox")
{
    /// <summary>Oldest first.</summary>
    public List<OutboxEntry> Entries { get; set; } = [];

    /// <summary>The database that each address led to last, so that a command can be addressed without a connection.</summary>
    public Dictionary<string, string> Databases { get; set; } = [];

    public override void Fix() => Entries.RemoveAll(static entry => entry?.ReadCommand() == null);
}
