using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the loadout. Its red dot covers everything that can be done with heroes and worn items.</summary>
public static class UIButtonLoadout
{
    public static UIButtonFeature Create() => new(EFeature.Loadout, new UIMenuButton())
    {
        Components =
        [
            LevelUnlockable.Loadout(),
            new EnhanceableNotifyCondition(),
            new HeroUpgradeLevelNotifyCondition(),
            new HeroUpgradeStarNotifyCondition(),
            new HeroCanUnlockNotifyCondition(),
        ],
        News = new StrongerEquipmentNotifyCondition(),
        Open = static home =>
        {
            Logger.Log("Show Loadout Game");
            return home.LeaveFor<UIInventoryPanel>();
        },
    };
}
