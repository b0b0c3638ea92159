using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A goal with its icon, bar, reward and one button: go, claim, or a stamp when it is done.</summary>
public sealed class UIGoalRow : UIListRow
{
    private const float StampSeconds = 0.25f;
    private static readonly Vector2 ButtonSize = new(230, 80);

    private readonly WidgetEffect press;

    public UIGoalRow(Goal goal)
    {
        Image stamp = new("shop/stamp") { Name = "Stamp", Size = new Vector2(110), IsShown = IsDone };
        press = stamp.AddEffect();
        press.Rotation = 10;
        Height = 128;
        State = () => goal.State() switch { EPrizeState.Ready => RowState.On, EPrizeState.Claimed => RowState.Off, _ => RowState.Plain };
        Parts =
        [
            new Image(goal.Icon) { Size = new Vector2(92) },
            new Widget
            {
                Grow = 1,
                Height = 88,
                Children =
                [
                    new Label { Text = () => goal.Title, Style = TextStyle.Button with { Size = 32 }, Anchor = Anchor.TopLeft },
                    new UIProgress { Anchor = Anchor.BottomEdge, Amount = () => (float)goal.Progress() / goal.Target, Text = Count },
                ],
            },
            new Widget { Size = new Vector2(110, 92), Children = [new Widget { IsShown = () => !IsDone(), Children = [UIPrizeButton.Picture(goal.Reward, 92, ERarity.Rare)] }, stamp] },
            new Widget
            {
                Size = ButtonSize,
                Children =
                [
                    ClaimButton(goal),
                    new UIBaseButton { Name = "ButtonGo", Key = "Events/Go", Look = ButtonLook.Violet, Size = ButtonSize, IsShown = () => goal.State() == EPrizeState.Ahead, Clicked = goal.Go },
                    new UIDoneMark("Events/Done", letterSize: 32) { IsShown = IsDone },
                ],
            },
        ];

        bool IsDone() => goal.State() == EPrizeState.Claimed;

        Phrase Count()
        {
            if (IsDone())
                return "";
            return $"{goal.Progress()}/{goal.Target}";
        }
    }

    /// <summary>Lets the stamp fall on a goal that has just been finished.</summary>
    public void Stamp()
    {
        Sounds.Play("Shop/Stamp");
        Tweens.Count(this, 0, 1, StampSeconds, done => (press.Scale, press.Alpha) = (new Vector2(2 - done), done));
    }

    private static UIBaseButton ClaimButton(Goal goal)
    {
        return goal.Ad is var (place, placement)
            ? new UIAdButton { Place = place, Placement = placement, Key = "Common/Claim", Size = ButtonSize, IsShown = IsReady, Rewarded = goal.Claim }
            : new UIBaseButton { Name = "ButtonClaim", Key = "Common/Claim", Size = ButtonSize, IsDefault = true, IsShown = IsReady, Clicked = goal.Claim };

        bool IsReady() => goal.State() == EPrizeState.Ready;
    }
}
