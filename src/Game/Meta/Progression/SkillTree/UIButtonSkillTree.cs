/*
 * Builds the home button that opens the skill tree's panel, with a level unlock and a news
 * condition that asks SkillTreeService for an affordable node.
 */
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the skill tree.</summary>
public static class UIButtonSkillTree
{
    public static UIButtonFeature Create() => new(EFeature.SkillTree, new UIMenuButton())
    {
        Components = [new LevelUnlockable("[SkillTree]Level_Unlock", 4)],
        News = new SkillTreeNotifyCondition(),
        Open = static home => home.LeaveFor<UISkillTreePanel>(),
    };
}
