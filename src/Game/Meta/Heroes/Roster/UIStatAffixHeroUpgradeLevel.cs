/*
 * Draws one milestone as a tile whose piece of path joins up with its neighbours in the list. The
 * milestone is fixed, while the hero's level is read from the save on each use, so the medal,
 * colours and path follow a level-up without rebuilding the row. OnRefresh compares the present
 * state with the last one to play the medal's effect once, at the moment the milestone is reached.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One milestone on a hero's path: its level, its reward, and the stretch of path around it, filled up to the hero's level.</summary>
internal sealed class UIStatAffixHeroUpgradeLevel : Widget
{
    public static readonly Vector2 RowSize = new(198, 226);

    /// <summary>
    /// The medal and the path strips use the same vertical offset, which keeps the path running
    /// through the medal's centre.
    /// </summary>
    private const float PathY = 26;

    private static readonly Color Walked = Color.Hex("FFB627");
    private static readonly Color Ahead = Color.Hex("453A7A");

    private readonly HeroLevelUpgradeEntity milestone;
    private readonly int previousLevel;
    private readonly Image medal;
    private readonly Image icon;
    private bool wasReached;

    public UIStatAffixHeroUpgradeLevel(HeroLevelUpgradeEntity milestone, int previousLevel)
    {
        (this.milestone, this.previousLevel) = (milestone, previousLevel);
        // Starts at the present state, so a milestone reached before the row was built does not
        // play the effect.
        wasReached = IsReached;
        // A milestone passed to this row must have a reward; a null one would fail at ToString
        // just below.
        AttributeStatModifier reward = milestone.Reward!;
        string description = reward.ToString();
        icon = new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Stat, reward.StatKey)?.Name, Size = new Vector2(58) };
        medal = new Image
        {
            Sprite = () => IsReached ? "ui-kit-4/ring.on" : "ui-kit-4/ring",
            Size = new Vector2(92),
            At = new Vector2(0, PathY),
            Children = [icon, new Image { Sprite = () => IsReached ? "ui-kit-4/check" : "features-2/lock", Anchor = Anchor.BottomRight, Size = new Vector2(34), At = new Vector2(4, 0) }],
        };

        Size = RowSize;
        Children =
        [
            new Label { Text = () => $"Lv {milestone.Level}", Style = TextStyle.Label, Anchor = Anchor.Top, At = new Vector2(0, -8) },
            medal,
            new Column
            {
                Anchor = Anchor.Top,
                At = new Vector2(0, -134),
                Width = RowSize.X - 12,
                Children =
                [
                    new Label { Text = () => description, Style = TextStyle.Body with { Size = 22 }, Wraps = true, TintOf = () => IsReached ? Kit.Good : Color.White },
                    new Label { Key = "Hero/ForAllHeroes", Style = TextStyle.Small, IsActive = milestone.IsUseForAllHero },
                ],
            },
        ];
    }

    public bool IsReached => HeroLevel >= milestone.Level;

    /// <summary>
    /// A hero without a save record counts as level 0, so none of its milestones above 0 is
    /// reached.
    /// </summary>
    private int HeroLevel => DataManager.Save.User.GetHero(milestone.Hero)?.Level ?? 0;

    /// <summary>
    /// The effect needs the change from not reached to reached, so wasReached is updated only after
    /// the test.
    /// </summary>
    protected override void OnRefresh()
    {
        if (IsReached && !wasReached)
            medal.Punch();
        wasReached = IsReached;
        icon.Alpha = IsReached ? 1 : 0.7f;
    }

    /// <summary>The medal stands in the middle, so the row covers half a gap between milestones to each side.</summary>
    protected override void Draw(Batch batch)
    {
        float gap = milestone.Level - previousLevel;
        // The hero's distance from the milestone, in gaps, is shifted by half because the medal
        // sits at the middle. With milestones at 10 and 20 the gap is 10: level 15 gives 0, level
        // 18 gives 0.3, level 20 gives 0.5 and level 25 gives 1. The clamp keeps levels further
        // away within the row. The gap is a float, so the division keeps its fraction.
        float walked = Math.Clamp((HeroLevel - milestone.Level) / gap + 0.5f, 0, 1);
        Bounds area = DrawnArea;
        // Drawn from back to front: a thicker dark strip that remains visible as an outline, the
        // whole path, then the walked part over it.
        Strip(12, 1, TextStyle.Ink);
        Strip(7, 1, Ahead);
        Strip(7, walked, Walked);

        void Strip(float half, float share, Color color) => batch.Rectangle(
            Matrix3x2.Identity,
            new Bounds(new Vector2(area.Left, area.Centre.Y + PathY - half), new Vector2(area.Left + area.Size.X * share, area.Centre.Y + PathY + half)),
            color);
    }
}
