/*
 * Shows one milestone as a prize button with a turns counter beneath it. Both read the wheel
 * service through lambdas, so they follow its state without being rebuilt. A press goes to the
 * service whatever the state, and the service decides whether the claim counts.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One reward for the turns of this season, with the count that it needs.</summary>
internal sealed class UILuckyWheelCumulativeItem : Widget
{
    private readonly LuckyWheelService wheel;
    private readonly LuckyWheelCumulativeEntity row;

    public UILuckyWheelCumulativeItem(LuckyWheelService wheel, LuckyWheelCumulativeEntity row)
    {
        (this.wheel, this.row) = (wheel, row);
        Children =
        [
            new UIPrizeButton(row.Reward, 112, ERarity.Rare, () => wheel.StateOf(row)) { Name = $"ButtonTurns{row.Target}", Clicked = OnClaimClicked },
            new Label
            {
                Text = () => $"{wheel.TurnsOfSeason}/{row.Target}", Style = TextStyle.Number, At = new Vector2(0, -72), IsShown = () => wheel.StateOf(row) != EPrizeState.Claimed,
            },
        ];
    }

    private void OnClaimClicked()
    {
        // Chosen before the claim is tried, and shown only when ClaimCumulative returns null.
        string refusal = wheel.StateOf(row) == EPrizeState.Claimed ? PrizeAnswers.AlreadyClaimed : "Notice/Notice.KeepSpinToGet";
        PrizeAnswers.Show(wheel.ClaimCumulative(row), refusal);
    }
}
