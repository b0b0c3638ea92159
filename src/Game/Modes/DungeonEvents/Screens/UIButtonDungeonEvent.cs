/*
 * Builds the home button, which shares its news condition with the events' door and leads to the
 * event selection when opened.
 */
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The home screen's button for the event selection.</summary>
public static class UIButtonDungeonEvent
{
    public static UIButtonFeature Create() => new(EFeature.DungeonEvent, new UIMenuButton())
    {
        Components = [LevelUnlockable.DungeonEvent()],
        News = new DungeonEventNotifyCondition(),
        Open = static home => home.LeaveFor<UIGameEventPanel>(),
    };
}
