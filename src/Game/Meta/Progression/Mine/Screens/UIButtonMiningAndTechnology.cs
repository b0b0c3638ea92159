using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the camp, which leads to the mine and the workshop.</summary>
public static class UIButtonMiningAndTechnology
{
    public static UIButtonFeature Create() => new(EFeature.MiningAndTech, new UITileButton())
    {
        Components = [new LevelUnlockable("[MiningAndTech]Level_Unlock", 8), new HasUpgradeTechSkillNotifyCondition()],
        News = new HasResourceNotifyCondition(EResource.Hoek, MineFeature.PicksForDot),
        Open = static home => home.LeaveFor<UIMiningAndTechPanel>(),
    };
}
