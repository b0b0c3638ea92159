/*
 * Builds one row of the tower's reward list: the challenge sign, the floor's title, marks for its
 * progress and a slot per reward. The constructor fixes sign, title and loot, while row state,
 * check mark and current label are lambdas that ask TowerService again whenever they are read.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The row of one floor in the list of rewards.</summary>
public sealed class UITowerRewardInfoItem : UIListRow
{
    public UITowerRewardInfoItem(TowerService tower, int floor)
    {
        UITowerSign sign = new(92);
        sign.Show(tower.ChallengeOf(floor));
        // Floors count from 0 in code and from 1 on screen, so floor 0 is titled 1.
        string title = LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Floor, floor + 1);
        Height = 140;
        // The present floor is tested first, so it is On even if it also counts as passed.
        State = () => tower.IsCurrentTower(floor) ? RowState.On : tower.IsPassedTower(floor) ? RowState.Off : RowState.Plain;
        Parts =
        [
            sign,
            new Label { Text = () => title, Style = TextStyle.Title },
            new Image("ui-kit-4/check") { Name = "PassedFloor", Size = new Vector2(52), IsShown = () => tower.IsPassedTower(floor) },
            new Label { Name = "CurrentFloor", Key = "Tower/Next", Style = TextStyle.Label with { Color = TextStyle.Small.Color }, IsShown = () => tower.IsCurrentTower(floor) },
            new Widget { Grow = 1 },
            .. tower.RewardsOf(floor).Select(static reward => UILootSlot.Create(reward.Data!, 100, hasTooltip: true)),
        ];
    }
}
