using Game.Data;

namespace Game.Meta;

/// <summary>Today's quests, medals and opened chests.</summary>
public sealed class DailyQuestSaves : BaseDatasave
{
    public DailyQuestSaves()
        : base("DailyQuest") => Complete();

    public Dictionary<int, DailyQuestSave> Saves { get; set; } = [];

    /// <summary>Whether each chest was claimed; one without an entry was not.</summary>
    public Dictionary<int, bool> Milestones { get; set; } = [];

    public int Medal { get; set; }

    public DailyQuestSave? FindMission(EMissionDaily kind)
    {
        foreach (DailyQuestSave quest in Saves.Values)
        {
            if (quest.Mission == kind)
                return quest;
        }

        return null;
    }

    public override void Fix() => Complete();

    public override void NextDay()
    {
        (Saves, Milestones, Medal) = ([], [], 0);
        Complete();
    }

    /// <summary>Keeps one entry for each quest of the table.</summary>
    protected internal override void Complete() => Saves = DataManager.Base.Get<DailyQuestTable>().Playable.ToDictionary(
        static quest => quest.Id,
        quest => Saves.GetValueOrDefault(quest.Id) is { } kept && kept.Mission == quest.Type ? kept : new DailyQuestSave { Id = quest.Id, Mission = quest.Type });
}
