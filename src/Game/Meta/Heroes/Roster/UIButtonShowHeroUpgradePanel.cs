using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Opens the hero screen over the screen on which it lies. Its red dot shows when any hero can be upgraded or unlocked.</summary>
public sealed class UIButtonShowHeroUpgradePanel : UIToolButton
{
    public UIButtonShowHeroUpgradePanel() : base("ButtonHeroes")
    {
        Key = "Common/Heroes";
        Icon = static () => ResourcesLoader.GetSprite(AtlasName.Resources, DataManager.Base.Hero.GetHero(DataManager.Save.User.Hero).HeroResource)?.Name;
        Add(new HeroUpgradeLevelNotifyCondition());
        Add(new HeroUpgradeStarNotifyCondition());
        Add(new HeroCanUnlockNotifyCondition());
        Add(new UIBadge());
    }

    protected override void Action()
    {
        if (FindAbove<Panel>() is { } screen)
            screen.Run(screen.LeaveFor<UIHeroUpgradePanel>());
    }
}
