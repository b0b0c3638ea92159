using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The daily quests, and the screen that they share with achievements and world milestones.</summary>
public sealed class QuestsFeature : Feature
{
    private const int ButtonOrder = 10;

    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<DailyQuestTable>();
        tables.Add<DailyQuestProgressTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<DailyQuestSaves>();

    public override void AddServices(Architecture services) => services.Register<QuestService>();

    public override void Connect(Host host)
    {
        DailyQuestTable table = host.Get<DailyQuestTable>();
        foreach (DailyQuestEntity quest in table.Rows.Except(table.Playable))
            Logger.LogWarning($"Daily quest {quest.Id} is left out: {table.ProblemOf(quest)}.");

        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, () => CreateButton(host));
    }

    private static UIButtonFeature CreateButton(Host host)
    {
        // A feature that is open from the start needs no announcement, which would interrupt the first lesson.
        LevelUnlockable level = LevelUnlockable.Quest();
        if (level.IsOpenFromStart)
            DataManager.Save.ButtonFeature.Unlock(EFeature.Quest);

        return new UIButtonFeature(EFeature.Quest, new UITileButton())
        {
            Components = [level, host.Create<DungeonWorldNotifyCondition>()],
            News = host.Create<QuestButtonNotifyCondition>(),
            Open = static home => home.LeaveFor<UIQuestPanel>(),
        };
    }
}
