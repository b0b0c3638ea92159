/*
 * Lists a hero's star steps and buys the next one with hero fragments. The rows are created once
 * and shared by all heroes, each row reading its step from the hero on show. The base class lays
 * them out, runs TryUpgrade on a click, and answers a refusal with Price.
 */
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A hero's star steps, and the button that buys the next star.</summary>
internal sealed class UIHeroUpgradeStarView : UIHeroUpgradeBase
{
    public UIHeroUpgradeStarView(HeroService heroes, Func<HeroSave> hero) : base(heroes, hero)
    {
        // The longest star list of any hero sets the number of rows, so no hero runs out of them.
        // If the longest has 5 steps, a hero with 3 uses rows 0 to 2 and hides rows 3 and 4.
        int mostSteps = DataManager.Base.Hero.Rows.Max(static row => row.StarUpgrades.Count);
        Build(
            new Column
            {
                Spacing = 4,
                Align = Align.Stretch,
                Children = [.. Enumerable.Range(0, mostSteps).Select(StepRow)],
            },
            new UIRequirement(() => (Entity.HeroResource, UpgradeData?.Fragment ?? 0)),
            new UIBaseButton { Name = "ButtonStarUp", Key = "Hero/StarUp", Width = 280, Spends = true },
            new ButtonHeroUpgradeStarNotifyCondition());
    }

    protected override ResourceData[] Price => UpgradeData is { } step ? [step.HeroFragment] : [];

    protected override bool HasNextStep => UpgradeData != null;

    /// <summary>
    /// Null after the last star, which empties Price and makes the base class show the maximum
    /// label instead of the button.
    /// </summary>
    private HeroStarUpgradeEntity? UpgradeData => Heroes.NextStar(Hero.Type);

    protected override bool TryUpgrade()
    {
        if (!Heroes.StarUp(Hero.Type))
            return false;

        Sounds.Play("Jingle/LevelUp");
        return true;
    }

    /// <summary>
    /// The step function may index StarUpgrades only while the row's index is below the count,
    /// which is also the condition for showing the row.
    /// </summary>
    private UIStatAffixHeroUpgradeStar StepRow(int index) => new(() => Entity.StarUpgrades[index]) { IsShown = () => index < Entity.StarUpgrades.Count };
}
