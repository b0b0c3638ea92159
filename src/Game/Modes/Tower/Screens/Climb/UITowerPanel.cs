/*
 * Builds the tower screen in its constructor: the scrolling tower behind, and the chest, the
 * present floor and the resource bar in front. Clicks on a storey and on the present floor's
 * button both end in OpenFloor, which chooses between a notice and the floor's details. The
 * progress texts are delegates over the tower service, so they follow it without being set.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The tower from its gate to its roof, with the rewards at one side and the present floor at the other.</summary>
public sealed class UITowerPanel : Panel
{
    private readonly TowerService tower;

    public UITowerPanel(TowerService tower)
    {
        this.tower = tower;
        // Index 0 puts the tower behind the content. It has to be a direct child of the panel,
        // because the container takes the arrow keys only while its parent is the top panel.
        Add(new UITowerFloorContainer(tower, OpenFloor), index: 0);
        Content = new Overlay { Children = [Chest(), Present(), new UIScreenBar(EResource.Gold, EResource.BaseStone)] };
    }

    /// <summary>
    /// The index counts from 0. Whether the floor is closed is asked at the click, so progress made
    /// since the screen was built counts.
    /// </summary>
    private void OpenFloor(int floor)
    {
        if (tower.IsClosedTower(floor))
            PanelManager.ShowNotice("Tower/Locked", translate: true, ENotice.OnlyYes);
        else
            Run(LeaveFor<UITowerStageDetailPanel>(detail => detail.Show(floor)));
    }

    /// <summary>
    /// Slides in from the left, while the column with the present floor comes from the right.
    /// </summary>
    private static Button Chest() => new()
    {
        Name = "ButtonTowerRewards",
        Anchor = Anchor.BottomLeft,
        Margin = new Edges(90, 0, 0, 56),
        Size = new Vector2(260, 250),
        Clicked = static () => PanelManager.Open<UITowerRewardInfoPanel>(),
        Components = [new UIButtonSound(), new UIButtonScalable { ScaleFactorIn = 0.95f, ScaleFactorOut = 1.05f }, new UITweenFadeMove { Offset = new Vector2(-300, 0) }],
        Children =
        [
            new Image(Kit.Rays) { Size = new Vector2(420), At = new Vector2(0, 20), Tint = TextStyle.Small.Color, Components = [new Spinner { DegreesPerSecond = 12 }] },
            new Image("Tower/chest") { Size = new Vector2(240, 200), Anchor = Anchor.Top, Components = [new UIHover { Distance = 5 }] },
            new Plate(Kit.Pill) { Anchor = Anchor.Bottom, Size = new Vector2(260, 60), Children = [new Label { Key = "Tower/Rewards", Style = TextStyle.Button with { Size = 32 }, MaxWidth = 220 }] },
        ],
    };

    /// <summary>
    /// The button shows PresentFloor + 1 but opens PresentFloor: index 6 reads as floor 7.
    /// </summary>
    private Column Present()
    {
        // Both texts are created once and filled again whenever a label or button asks for them.
        FilledText passed = new("Tower/Passed");
        FilledText floor = new(LocalizeKey.CommonKey._Title_Floor);
        return new Column
        {
            Anchor = Anchor.BottomRight,
            Margin = new Edges(0, 0, 48, 56),
            Spacing = 16,
            Components = [new UITweenFadeMove { Offset = new Vector2(300, 0) }],
            Children =
            [
                new Plate(Kit.Panel)
                {
                    Size = new Vector2(440, 186),
                    Children =
                    [
                        new Column
                        {
                            Spacing = 14,
                            Children =
                            [
                                new Label { Text = () => passed.With(tower.PassedCount, tower.FloorCount), Style = TextStyle.Button with { Size = 32 }, MaxWidth = 380 },
                                new UITowerStageBuffWishlist(tower, socketWidth: 66),
                            ],
                        },
                    ],
                },
                new UIBaseButton
                {
                    Name = "ButtonPresentFloor",
                    Look = ButtonLook.Primary,
                    IsDefault = true,
                    Size = new Vector2(440, 140),
                    TextStyle = TextStyle.Huge with { Size = 62 },
                    Text = () => floor.With(tower.PresentFloor + 1),
                    Clicked = () => OpenFloor(tower.PresentFloor),
                },
            ],
        };
    }
}
