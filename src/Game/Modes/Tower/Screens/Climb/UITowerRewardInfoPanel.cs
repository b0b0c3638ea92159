/*
 * Opens a window that scrolls through one reward row per floor, from 0 to FloorCount - 1, and
 * moves to the player's present floor whenever it is shown.
 */
using System.Numerics;
using Game.UI;

namespace Game.Modes;

/// <summary>Lists what every floor pays, beginning at the present one.</summary>
public sealed class UITowerRewardInfoPanel : Panel
{
    private readonly TowerService tower;
    private readonly ScrollList<int> scrollView;

    public UITowerRewardInfoPanel(TowerService tower)
    {
        this.tower = tower;
        // Built once, so that Items returns the same array at each call.
        int[] floors = [.. Enumerable.Range(0, tower.FloorCount)];
        scrollView = new ScrollList<int> { Items = () => floors, Spacing = new Vector2(10), Row = floor => new UITowerRewardInfoItem(tower, floor) };
        Content = new UIWindow { Title = "Tower/Rewards", HasClose = true, Size = new Vector2(1000, 880), Body = scrollView };
    }

    public override void Show()
    {
        base.Show();
        scrollView.ScrollTo(tower.PresentFloor);
    }
}
