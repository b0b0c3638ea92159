using Game.Data;

namespace Game.Guilds;

/// <summary>Today's plays of all guild events. They belong to the day: another account or guild does not give them back.</summary>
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

    public override void NextDay() => EventSaves.ForEach(static entry => entry.Reset());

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
