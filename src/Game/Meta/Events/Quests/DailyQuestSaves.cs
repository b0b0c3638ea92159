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

    /// <summary>Every quest that can be played has an entry. Those without a row belong to another version and stay.</summary>
    protected internal override void Complete()
    {
        DailyQuestTable table = DataManager.Base.Get<DailyQuestTable>();
        foreach (DailyQuestEntity quest in table.Rows)
        {
            if (table.ProblemOf(quest) != null)
                Saves.Remove(quest.Id);
            else if (Saves.GetValueOrDefault(quest.Id)?.Mission != quest.Type)
                Saves[quest.Id] = new DailyQuestSave { Id = quest.Id, Mission = quest.Type };
        }
    }
}
