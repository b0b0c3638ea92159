/*
 * Shows a hero's milestone levels as a horizontal list and buys single levels. The constructor
 * hands its widgets to the base class's Build, which also wires the button to TryUpgrade.
 * ShowNextMilestone must be called whenever another hero is shown, because the milestone list is
 * stored and not read from the hero on each use. It leaves a pending index that OnUpdate turns
 * into a scroll position once the list can scroll.
 */
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A hero's milestones as a path, and the button that buys the next level.</summary>
internal sealed class UIHeroUpgradeLevelView : UIHeroUpgradeBase
{
    /// <summary>
    /// The pitch of the upgrade sound climbs over this many levels and then starts again.
    /// </summary>
    private const int LevelsPerScale = 10;

    private readonly ScrollList<HeroLevelUpgradeEntity> path;
    private List<HeroLevelUpgradeEntity> milestones = [];
    /// <summary>
    /// The row still to be scrolled to; null when there is nothing to do, and -1 when the hero has
    /// no milestones.
    /// </summary>
    private int? pendingMilestone;

    public UIHeroUpgradeLevelView(HeroService heroes, Func<HeroSave> hero) : base(heroes, hero)
    {
        // Each row also gets the level of the milestone before it, or 0 for the first.
        // LastOrDefault finds the nearest one only while the milestones are in ascending order.
        path = new ScrollList<HeroLevelUpgradeEntity>
        {
            Anchor = Anchor.Fill,
            Margin = 6,
            IsHorizontal = true,
            IsVertical = false,
            RowSize = UIStatAffixHeroUpgradeLevel.RowSize,
            Items = () => milestones,
            Row = milestone => new UIStatAffixHeroUpgradeLevel(milestone, milestones.LastOrDefault(other => other.Level < milestone.Level)?.Level ?? 0),
        };
        Build(
            new Plate(Kit.Well) { Height = UIStatAffixHeroUpgradeLevel.RowSize.Y + 12, Children = [path] },
            new Column
            {
                Align = Align.Start,
                Children =
                [
                    new UIRequirement(() => UpgradeData is { } step ? (step.CostType, step.CostValue) : default),
                    new UIRequirement(() => (Entity.StoneResource, UpgradeData?.StoneValue ?? 0)),
                ],
            },
            new LevelButton(hero) { Name = "ButtonLevelUp", Key = "Hero/LevelUp", Width = 280, Sound = null, Spends = true },
            new ButtonHeroUpgradeLevelNotifyCondition());
    }

    protected override ResourceData[] Price => UpgradeData is { } step ? [step.Cost, step.Fragment] : [];

    protected override bool HasNextStep => UpgradeData != null;

    private HeroLevelUpgradeEntity? UpgradeData => Heroes.NextLevel(Hero.Type);

    /// <summary>
    /// The number of milestones reached is also the index of the first one not reached, given
    /// ascending order. With milestones at 5, 10 and 20, level 10 gives index 2, and level 20
    /// counts 3 but is held at 2. An empty list gives -1, which callers must check.
    /// </summary>
    private int NextMilestone => Math.Min(milestones.Count(milestone => milestone.Level <= Hero.Level), milestones.Count - 1);

    public void ShowNextMilestone()
    {
        // The list is replaced first, because NextMilestone counts in it.
        milestones = [.. Entity.LevelUpgrades.Where(static step => step.Milestone)];
        pendingMilestone = NextMilestone;
    }

    protected override bool TryUpgrade()
    {
        // Read before paying: after a level-up, UpgradeData is already the following step.
        bool isMilestone = UpgradeData?.Milestone == true;
        if (!Heroes.LevelUp(Hero.Type))
            return false;

        // One semitone higher per level: level 2 plays at 2^(1/12), about 1.06, level 10 at
        // 2^(9/12), about 1.68, and level 11 is back at 1.
        Sounds.Play("SFX/UI/sfx_upgrade", pitch: MathF.Pow(2, (Hero.Level - 1) % LevelsPerScale / 12f));
        if (isMilestone)
            Sounds.Play("SFX/UI/sfx_star");
        if (NextMilestone >= 0)
            path.GlideTo(path.OffsetTo(NextMilestone));
        return true;
    }

    /// <summary>The list has its new items only after one refresh.</summary>
    protected override void OnUpdate(float delta)
    {
        // The pattern rejects both null and -1. While the list has no horizontal range the index
        // stays pending and is tried again at the next update.
        if (pendingMilestone is >= 0 and var index && path.Range.X > 0)
        {
            path.Stop();
            path.Offset = path.OffsetTo(index);
            pendingMilestone = null;
        }
    }

    /// <summary>Amber only for an owned hero: for a locked one, unlocking is the screen's main action.</summary>
    private sealed class LevelButton(Func<HeroSave> hero) : UIBaseButton
    {
        protected override void Draw(Batch batch) => DrawLook(batch, hero().IsUnlocked ? ButtonLook.Primary : ButtonLook.Secondary);
    }
}
