using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The level view above the star view.</summary>
internal sealed class UIHeroUpgradeView : Column
{
    private const float SlideIn = 40;

    private readonly UIHeroUpgradeLevelView levelUpgrade;
    private readonly WidgetEffect entrance;

    public UIHeroUpgradeView(HeroService heroes, Func<HeroSave> hero)
    {
        Width = 660;
        Spacing = Kit.Gap;
        Align = Align.Stretch;
        levelUpgrade = Add(new UIHeroUpgradeLevelView(heroes, hero));
        Add(new UIHeroUpgradeStarView(heroes, hero));
        entrance = AddEffect();
    }

    /// <summary>Called when another hero is shown: slides in again, with the path at that hero's next milestone.</summary>
    public void Present()
    {
        levelUpgrade.ShowNextMilestone();
        Tweens.Count(this, 1, 0, 0.22f, rest => (entrance.Shift, entrance.Alpha) = (new(SlideIn * rest, 0), 1 - rest * 0.6f));
    }
}
