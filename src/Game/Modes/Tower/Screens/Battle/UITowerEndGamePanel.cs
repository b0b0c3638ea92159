/*
 * Adds the tower's title, the floor number and a row of signs to the shared result panel. The
 * number comes from the battle's outcome, the state of each sign from the tower service.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.UI;

namespace Game.Modes;

/// <summary>The result of a floor, with the five floors that lead to the next boss.</summary>
public sealed class UITowerEndGamePanel(TowerService tower) : UIBaseEndGamePanel("Result/ToTower")
{
    private const int FloorsPerBoss = 5;

    protected override string ZoneTxt => LocalizeText.GetLocalize("Tower/Title_TowerChallenge");

    /// <summary>
    /// Counted from 1. With 6 floors cleared, a defeat happened on floor 7; after a win the cleared
    /// count already includes the floor.
    /// </summary>
    private int FloorNumber => Outcome.StagesCleared + (Outcome.Result == EBattleResult.Win ? 0 : 1);

    protected override Phrase WaveTxt() => $"{LocalizeText.GetLocalize("Tower/Title_Floor")} {FloorNumber}";

    protected override Widget CreateRoad()
    {
        // Whole-number division finds the group's first index: floor 7 gives 5, so indices 5 to 9
        // are shown, or fewer if the tower ends earlier.
        int first = (FloorNumber - 1) / FloorsPerBoss * FloorsPerBoss;
        return new Row { Spacing = 26, Height = 150, Children = [.. Enumerable.Range(first, Math.Min(FloorsPerBoss, tower.FloorCount - first)).Select(Mark)] };
    }

    private UITowerSign Mark(int floor)
    {
        UITowerSign sign = new(floor == FloorNumber - 1 ? 132 : 96) { IsGrey = tower.IsClosedTower(floor) };
        sign.Show(tower.ChallengeOf(floor));
        if (tower.IsPassedTower(floor))
            sign.Add(new Image("ui-kit-4/check") { Size = new Vector2(44), Anchor = Anchor.TopRight.By(0.8f, 0.8f) });
        return sign;
    }
}
