using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The pig with its coins, the three rewards of a tier on pedestals, and arrows to the other tiers.</summary>
public sealed class UIPiggyBankPanel : Panel
{
    private const float SmallerPerTier = 0.95f;

    private readonly PiggyBankServices piggy;
    private readonly PiggyBankTable table;
    private readonly Row pedestals = new() { Spacing = 8, Align = Align.End };
    private readonly UIPig pig;
    private PiggyBankEntity tier;
    private PiggyBankEntity? previous;
    private PiggyBankEntity? next;
    private PiggyBankRound round;

    public UIPiggyBankPanel(PiggyBankServices piggy, PiggyBankTable table)
    {
        (this.piggy, this.table) = (piggy, table);
        tier = piggy.Tier ?? throw new InvalidOperationException("The piggy bank has no tiers.");
        pig = new UIPig(() => Fullness);
        Content = new UIWindow
        {
            TitleText = () => $"{LocalizeText.GetLocalize("Common/Title_PiggyBank")} {tier.Id}",
            HasClose = true,
            Body = new Row
            {
                Spacing = 10,
                Children =
                [
                    new UIArrowButton(-1, () => previous != null, () => Select(previous)),
                    Pig(),
                    new Column
                    {
                        Spacing = 20,
                        Children = [new Label { Text = Hint, Style = TextStyle.Body with { Size = 30 }, Wraps = true, Width = 760, Height = 84 }, pedestals],
                    },
                    new UIArrowButton(1, () => next != null, () => Select(next)),
                ],
            },
        };
        FollowRound();
    }

    private float Fullness => (float)(piggy.Coins / tier.Target);

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (piggy.Round != round)
            FollowRound();
    }

    private void FollowRound()
    {
        round = piggy.Round;
        Select(piggy.Tier);
    }

    private void Select(PiggyBankEntity? selected)
    {
        if (selected == null)
            return;

        (tier, previous, next) = (selected, table.Before(selected.Id), table.After(selected.Id));
        pig.LocalScale = new Vector2(MathF.Pow(SmallerPerTier, table.Rows.Count(row => row.Id > selected.Id)));
        foreach (SceneObject pedestal in pedestals.Children.ToArray())
            pedestal.Destroy();
        foreach (EPiggyBank kind in Enum.GetValues<EPiggyBank>())
            pedestals.Add(new UIPiggyBankReward(piggy, tier, kind));
    }

    private Phrase Hint() => LocalizeText.GetLocalize(
        tier != piggy.Tier ? "PiggyBank/OtherTier"
        : !piggy.IsFull ? "PiggyBank/Filling"
        : next != null ? "PiggyBank/Full"
        : "PiggyBank/FullBiggest");

    private Column Pig() => new()
    {
        Spacing = 12,
        Children =
        [
            pig,
            new UIProgress
            {
                Size = new Vector2(440, 48),
                Amount = () => Fullness,
                Text = () => $"{piggy.Coins.AsScore()}/{((double)tier.Target).AsScore()}",
                Children = [new Image("resources/PigCoin") { Size = new Vector2(80), Anchor = Anchor.Left.By(0.6f, 0.5f) }],
            },
            new Row { Spacing = 12, Children = [new Label { Key = "PiggyBank/ResetIn", Style = TextStyle.Body }, new UICountdown { End = () => piggy.Round.End }] },
        ],
    };
}
