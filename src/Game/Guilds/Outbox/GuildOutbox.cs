using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Commands that cost or pay something. They are saved before they are sent, and removed when their answer has been credited.</summary>
public sealed class GuildOutbox() : BaseDatasave("GuildOutbox")
{
    /// <summary>Oldest first.</summary>
    public List<OutboxEntry> Entries { get; set; } = [];

    /// <summary>The database that each address led to last, so that a command can be addressed without a connection.</summary>
    public Dictionary<string, string> Databases { get; set; } = [];

    /// <summary>The week of <see cref="Crates"/>.</summary>
    public DateTime CrateWeek { get; set; }

    /// <summary>The guild crates of this week whose rewards went into this save's wallet, whichever of its accounts has claimed them.</summary>
    public List<int> Crates { get; set; } = [];

    public bool HasCrate(int crate) => CrateWeek == GuildWeek.StartOf(UtcClock.Now) && Crates.Contains(crate);

    /// <summary>The caller saves the section.</summary>
    /// <param name="crate">The id of the crate.</param>
    /// <param name="week">When it was claimed. The store's answer may arrive in a later week, which has the crate anew.</param>
    public void AddCrate(int crate, DateTime week)
    {
        if (week != GuildWeek.StartOf(UtcClock.Now))
            return;

        if (CrateWeek != week)
            (CrateWeek, Crates) = (week, []);
        Crates.Add(crate);
    }

    /// <summary>The oldest command of an account to a database. One that cannot be read waits for the version that has written it.</summary>
    public OutboxEntry? Next(string account, string database) =>
        Entries.Find(entry => entry.Account == account && entry.Database == database && entry.ReadCommand() != null);
}
