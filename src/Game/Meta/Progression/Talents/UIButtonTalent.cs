/*
 * Builds the home button that leaves for UITalentPanel, limited by an unlock level and marked
 * while a board is affordable or waiting.
 */
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the talents.</summary>
public static class UIButtonTalent
{
    public static UIButtonFeature Create() => new(EFeature.Talent, new UIMenuButton())
    {
        Components = [new LevelUnlockable("[Talent]Level_Unlock", 4)],
        News = new TalentNotifyCondition(),
        Open = static home => home.LeaveFor<UITalentPanel>(),
    };
}
