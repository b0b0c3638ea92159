using Game.Data;

namespace Game.Guilds;

/// <summary>Today's plays of all guild events.</summary>
public sealed class GameGuildEventSaves() : BaseDatasave("GuildEvent")
{
    /// <summary>Has an entry for every event of the table.</summary>
    public List<EventGuildDataSave> EventSaves { get; set; } = AddMissing([]);

    public EventGuildDataSave Get(int id)
    {
        foreach (EventGuildDataSave entry in EventSaves)
        {
            if (entry.Id == id)
                return entry;
        }

        throw new KeyNotFoundException($"There is no guild event {id}.");
    }

    public override void OnLoaded()
    {
        if (!DataManager.Save.User.IsJoinedGuild)
            Reset();
    }

    public override void NextDay() => Reset();

    public void Reset()
    {
        foreach (EventGuildDataSave entry in EventSaves)
            entry.Reset();
        Save();
    }

    /// <summary>The player has left the guild, or was removed from it.</summary>
    public void Clear() => Reset();

    protected internal override void Complete() => AddMissing(EventSaves);

    private static List<EventGuildDataSave> AddMissing(List<EventGuildDataSave> entries)
    {
        entries.RemoveAll(static entry => entry?.SelectedHeroes == null);
        entries.ForEach(static entry => entry.SelectedHeroes.RemoveAll(static play => play == null));
        foreach (GuildEventConfigEntity row in DataManager.Base.Guild.EventTable.Rows)
        {
            if (!entries.Exists(entry => entry.Id == row.Id))
                entries.Add(new EventGuildDataSave { Id = row.Id, AttemptAvailable = row.Attempt });
        }

        return entries;
    }
}
