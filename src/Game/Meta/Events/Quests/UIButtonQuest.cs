using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of quests, achievements and world milestones.</summary>
public static class UIButtonQuest
{
    public static UIButtonFeature Create(Host host)
    {
        // A feature that is open from the start needs no announcement, which would interrupt the first lesson.
        LevelUnlockable level = LevelUnlockable.Quest();
        if (level.IsOpenFromStart)
            DataManager.Save.ButtonFeature.Unlock(EFeature.Quest);

        return new UIButtonFeature(EFeature.Quest, new UITileButton())
        {
            Components = [level, host.Create<DungeonWorldNotifyCondition>()],
            News = host.Create<QuestButtonNotifyCondition>(),
            Open = static home =>
            {
                Logger.Log("Show Quest Game");
                return home.LeaveFor<UIQuestPanel>();
            },
        };
    }
}
