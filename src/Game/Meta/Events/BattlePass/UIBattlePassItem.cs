using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One level: a stretch of road with its milestone, the premium reward above it and the free one below.</summary>
internal sealed class UIBattlePassItem : Widget
{
    public static readonly Vector2 CardSize = new(240, 700);

    private const int LargeEvery = 5;
    private const float LaneY = 196;

    private readonly Sprite ground;
    private readonly Sprite walked = Sprites.Get("pass/walked");
    private readonly BattlePassService pass;
    private readonly int level;

    /// <param name="pass">The rules.</param>
    /// <param name="row">The level.</param>
    /// <param name="secondsSinceBreak">Returns the seconds since the chain of a level broke; negative while it holds.</param>
    public UIBattlePassItem(BattlePassService pass, BattlePassEntity row, Func<int, float> secondsSinceBreak)
    {
        (this.pass, level) = (pass, row.Level);
        bool isLarge = level % LargeEvery == 0;
        float width = isLarge ? 188 : 140;
        ground = Sprites.Get(isLarge ? "pass/road.large" : level % 2 == 0 ? "pass/road.even" : "pass/road.odd");
        Name = $"Level{level}";
        Size = CardSize;
        Children =
        [
            new Image
            {
                Sprite = () => pass.Level >= level ? "pass/shield" : "pass/shield.off",
                Size = new Vector2(isLarge ? 108 : 84, 120),
                Children = [new Label { Text = () => $"{level}", Style = isLarge ? TextStyle.Title : TextStyle.Button, At = new Vector2(0, -4) }],
            },
            Prize(row, EBattlePass.Premium, width),
            Prize(row, EBattlePass.Free, width),
            new UIPassChain(() => secondsSinceBreak(level)) { Size = new Vector2(CardSize.X, 290), Anchor = Anchor.Top },
        ];
    }

    /// <summary>Draws the stretch of road. All of them come before the first reward, whose rays reach into the next.</summary>
    internal void DrawGround(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Image(ground, Matrix3x2.Identity, area, Color.White);
        float amount = pass.Level + pass.ProgressExp - level + 0.5f;
        if (amount > 0)
            batch.Filled(walked, Matrix3x2.Identity, Bounds.Around(area.Centre, walked.BoxSize), Math.Min(amount, 1), FillWay.Right, Color.White);
    }

    private UIPrizeButton Prize(BattlePassEntity row, EBattlePass track, float width)
    {
        bool isPremium = track == EBattlePass.Premium;
        return new UIPrizeButton(row.RewardOf(track), width, isPremium ? ERarity.Epic : ERarity.Rare, () => pass.StateOf(level, track))
        {
            Name = $"Button{track}{level}",
            At = new Vector2(0, isPremium ? LaneY - 10 : -LaneY - 10),
            Clicked = isPremium ? PremiumOnClicked : FreeOnClicked,
        };
    }

    private void FreeOnClicked() => Claim(EBattlePass.Free);

    private void PremiumOnClicked()
    {
        if (pass.IsPremium)
            Claim(EBattlePass.Premium);
        else
            PanelManager.Open<UIGettingsBattlePassPanel>();
    }

    private void Claim(EBattlePass track)
    {
        string refusal = pass.StateOf(level, track) switch
        {
            EPrizeState.Ahead => "Notice/Notice.BattlePass.NeedPlayToUnlockThis",
            EPrizeState.Claimed => PrizeAnswers.AlreadyClaimed,
            _ => "Notice/Notice.BattlePass.YouNeedClaimBefore",
        };
        PrizeAnswers.Show(pass.ClaimBattlePass(level, track), refusal);
    }
}
