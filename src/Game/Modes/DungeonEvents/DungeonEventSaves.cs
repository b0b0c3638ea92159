/*
 * Keeps one progress record per resource dungeon in a single saved section, and hands repairs and
 * day changes on to each record.
 */
using Game.Data;

namespace Game.Modes;

/// <summary>The records of all resource dungeons.</summary>
public sealed class DungeonEventSaves() : BaseDatasave("DungeonEvent")
{
    /// <summary>Has an entry for every event.</summary>
    public Dictionary<EDungeonEvent, DungeonEventSave> Saves { get; set; } = AddMissing([]);

    public override void Fix()
    {
        foreach (DungeonEventSave save in Saves.Values)
            save.Fix();
    }

    public override void NextDay()
    {
        foreach (DungeonEventSave save in Saves.Values)
            save.NextDay();
    }

    protected internal override void Complete() => AddMissing(Saves);

    private static Dictionary<EDungeonEvent, DungeonEventSave> AddMissing(Dictionary<EDungeonEvent, DungeonEventSave> saves)
    {
        saves.Remove(EDungeonEvent.None);
        // The values come sorted by number, so this covers just the events numbered below None.
        foreach (EDungeonEvent type in Enum.GetValues<EDungeonEvent>().TakeWhile(static type => type != EDungeonEvent.None))
        {
            // A null entry is replaced like a missing one; existing progress is kept.
            saves[type] = saves.GetValueOrDefault(type) ?? DungeonEventSave.Create(type);
            // The key decides the type, because a record finds its table row by its type.
            saves[type].Type = type;
        }

        return saves;
    }
}
