using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>One goal with its icon, bar, reward and the one button that its state calls for.</summary>
public sealed class UIGoalRow : Plate
{
    private const float ButtonWidth = 190;
    private const int FlyingIcons = 10;

    private static readonly TextStyle Handwriting = new() { Size = 29, Color = TextStyle.Ink };

    private readonly Goal goal;
    private readonly UIIconText rewardPanel = new() { Width = 116 };
    private readonly WidgetEffect stampFall;
    private Func<bool>? claimAfterAd;
    private LootParams? shownReward;
    private (long Progress, long Target) shown = (-1, -1);
    private string titleTxt = "";
    private string targetTxt = "";

    public UIGoalRow(Goal goal)
    {
        this.goal = goal;
        Name = $"Goal{goal.Name}";
        Height = HasStages ? 152 : 112;
        Picture = () => HasStages ? (IsClaimable ? Kit.RowOn : Kit.Row) : IsClaimable ? "quests/slip.ready" : "quests/slip";
        Image stamp = new("quests/stamp") { Name = "Stamp", Size = new Vector2(150, 96), IsShown = () => IsDone };
        stampFall = stamp.AddEffect();
        Add(new Row
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(24, 8, 20, 12),
            Spacing = 16,
            Children = [Emblem(), Progress(), rewardPanel, new Widget { Width = ButtonWidth, Children = [.. Buttons(), stamp] }],
        });
        Follow();
    }

    /// <summary>Where the reward flies to.</summary>
    public Widget? Landing { get; init; }

    private bool HasStages => goal.Stages > 0;

    private bool IsClaimable => goal.State() == EGoalState.Claimable;

    private bool IsDone => goal.State() == EGoalState.Done;

    protected override void OnRefresh()
    {
        Follow();
        base.OnRefresh();
    }

    private void Follow()
    {
        (long progress, long target) = (goal.Progress(), goal.Target());
        if (target != shown.Target)
            titleTxt = goal.Title(target);
        if ((progress, target) != shown)
            (shown, targetTxt) = ((progress, target), $"{progress.TruncateValue()}/{target.TruncateValue()}");
        if (goal.Reward() != shownReward)
            rewardPanel.Set((shownReward = goal.Reward()).Data);
        rewardPanel.IsVisible = !IsDone;
    }

    private Widget Emblem() => HasStages
        ? new Widget
        {
            Size = new Vector2(116, 128),
            Children =
            [
                new Image("quests/shield") { Size = new Vector2(116, 128) },
                new Image(goal.Icon) { Size = new Vector2(goal.IconSize), At = new Vector2(0, (70 - goal.IconSize) / 2 - 4) },
            ],
        }
        : new Image(goal.Icon) { Size = new Vector2(80) };

    private Column Progress()
    {
        Column column = new()
        {
            Grow = 1,
            Spacing = 5,
            Align = Align.Stretch,
            Children =
            [
                new Label { Text = () => titleTxt, Style = HasStages ? TextStyle.Label : Handwriting, MaxWidth = 340, TextAlign = new Vector2(0, 0.5f) },
                new UIProgress { Amount = () => (float)shown.Progress / shown.Target, Text = () => IsDone ? "" : targetTxt },
            ],
        };
        if (HasStages)
            column.Add(new Row { Spacing = 3, Children = [.. Enumerable.Range(0, goal.Stages).Select(Pip)] });
        return column;
    }

    private Image Pip(int stage) => new() { Size = new Vector2(24), Sprite = () => stage < goal.ClaimedStages() ? "quests/pip.on" : "quests/pip" };

    private Widget[] Buttons() =>
    [
        new UIBaseButton { Name = $"ButtonGo{goal.Name}", Key = "Quest/Go", Width = ButtonWidth, Height = 84, IsShown = () => goal.State() == EGoalState.InProgress, Clicked = goal.Go },
        new UIBaseButton
        {
            Name = $"ButtonClaim{goal.Name}",
            Key = "Common/Claim",
            Look = ButtonLook.Primary,
            Width = ButtonWidth,
            Height = 84,
            IsDefault = true,
            IsShown = () => IsClaimable && !goal.NeedsAd(),
            Clicked = () => Claim(goal.PrepareClaim()),
        },
        new UIAdButton
        {
            Name = $"ButtonAd{goal.Name}",
            Look = ButtonLook.Primary,
            Width = ButtonWidth,
            Height = 84,
            Place = goal.AdPlace,
            Placement = goal.AdPlacement,
            Key = "Common/Claim",
            Padding = new Edges(12, 10, 14, 24),
            IsShown = () => IsClaimable && goal.NeedsAd(),
            MayShow = () =>
            {
                claimAfterAd = goal.PrepareClaim();
                return IsClaimable;
            },
            Rewarded = () => Claim(claimAfterAd!),
        },
    ];

    private void Claim(Func<bool> claim)
    {
        LootParams paid = goal.Reward();
        if (!claim() || !IsActiveInScene)
            return;

        Sounds.Play("Quest/Medal");
        if (Landing != null && paid.Data != null)
            DOAnimationResourceToTarget(LootLook.Of(paid.Data).Picture, Landing);
        if (IsDone)
            DropStamp();
    }

    private void DOAnimationResourceToTarget(Sprite? picture, Widget landing)
    {
        for (int i = 0; i < FlyingIcons; i++)
        {
            Vector2 spread = Vector2.Transform(new Vector2(0.25f + 0.06f * i, 0), Matrix3x2.CreateRotation(2.4f * i));
            _ = UIHelper.FloatIcon(picture, rewardPanel.Position + spread, landing, time: 1.2f, scale: 0.6f, isEndEffect: i % 3 == 0, delay: 0.05f * i);
        }
    }

    private void DropStamp()
    {
        Sounds.Play("Quest/Stamp");
        Tweens.Count(this, 0, 1, 0.25f, share => (stampFall.Scale, stampFall.Alpha) = (new Vector2(2 - share), share)).With(Ease.InSine);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        stampFall.Reset();
    }
}
