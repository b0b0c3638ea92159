/*
 * Registers the tables, the save and the service of the daily quests, then adds the quest button
 * to the home screen. Connect also logs the quests that cannot be played.
 */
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
        // Rows that Playable drops get no goal on the page, so the log names the reason for each.
        foreach (DailyQuestEntity quest in table.Rows.Except(table.Playable))
            Logger.LogWarning($"Daily quest {quest.Id} is left out: {table.ProblemOf(quest)}.");

        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, () => UIButtonQuest.Create(host));
    }
}
