/*
 * Lays out the result of a run: a title, the hero, a summary with road and rewards, and a row of
 * buttons. The constructor builds the frame before any result is known, and Show(outcome) then
 * stores the result, fills the stand and the road and lists the rewards. Texts and visibility
 * tests that depend on the result are functions reading Outcome, so they follow it by themselves,
 * while the reward list has to be set again after a change. Subclasses name the zone and may
 * replace the stand, the stage line and the road.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Battle;

/// <summary>The result of a run and its rewards, which are credited before the panel opens.</summary>
public abstract class UIBaseEndGamePanel : Panel
{
    private const int SlotsInRow = 7;
    private const float SlotPitch = 148;
    private const float RowPitch = 154;

    /// <summary>
    /// Wide enough for one full row: 7 * 148 + 8 = 1044.
    /// </summary>
    private readonly UILootCollectionView lootView = new() { HasEffects = true, Width = SlotsInRow * SlotPitch + 8 };
    /// <summary>
    /// The road and the stand are placed empty by the constructor and filled by Show, since their
    /// contents need the outcome.
    /// </summary>
    private readonly Row road = new();
    private readonly Widget stand = new() { Size = new Vector2(560, 640) };

    /// <param name="leaveKey">The text of the button that leaves the battle.</param>
    protected UIBaseEndGamePanel(string leaveKey = "Result/Home")
    {
        OverrideBack = true;
        // Index 0 puts the veil ahead of the other children, so that it lies behind them.
        Add(new Fill(Kit.Veil.WithAlpha(0.72f), Kit.Veil.WithAlpha(0.94f)) { Components = [new UITweenFadeMove()] }, index: 0);
        // Must be set before Content, which takes this row as its last child.
        Buttons = new Row
        {
            Spacing = 28,
            Components = [new UITweenFadeMove { Offset = new Vector2(0, -60), DelayIn = 0.5f }],
            Children = [ButtonSubscriptionNoAd(), ButtonGetExtraGold(), new UIButtonConfirmEndGame(leaveKey)],
        };
        Content = new Column
        {
            Spacing = 26,
            Children = [Title(), new Row { Spacing = 30, Children = [stand, Summary()] }, Buttons],
        };
    }

    /// <summary>
    /// A lost run without rewards until Show sets the real one, so functions that read it earlier
    /// do not meet null.
    /// </summary>
    public BattleOutcome Outcome { get; private set; } = new()
    {
        Result = EBattleResult.Lose,
        Dungeon = 0,
        StagesCleared = 0,
        StageCount = 1,
        IsBestStage = false,
        ItemRewards = [],
    };

    /// <summary>The row at the bottom; offers go in front of the confirm button.</summary>
    protected Row Buttons { get; }

    /// <summary>The name of the world, event or tower floor.</summary>
    protected abstract string ZoneTxt { get; }

    /// <summary>
    /// True if the last battle was won. Outcome.IsDungeonWon asks for more: all stages must be
    /// cleared as well.
    /// </summary>
    private bool IsWon => Outcome.Result == EBattleResult.Win;

    /// <summary>
    /// Meant to be called once for each panel: the stand and the road are added to, not replaced,
    /// so a second call would put a second hero beside the first.
    /// </summary>
    public virtual void Show(BattleOutcome outcome)
    {
        // Comes first, because CreateStand, CreateRoad and SetupItemRewards read it.
        Outcome = outcome;
        stand.Add(CreateStand());
        road.Add(CreateRoad());
        Show();
        SetupItemRewards();
        if (!IsWon)
            SoundController.Instance?.SoundData?.PlayLoseSFX();
    }

    /// <summary>What stands to the left of the summary.</summary>
    protected virtual Widget CreateStand() => new UIResultHero(Outcome, isCheering: IsWon);

    /// <summary>The large line with the number of stages.</summary>
    protected virtual Phrase WaveTxt() => $"<color=green>{Outcome.StagesCleared}</color>/{Outcome.StageCount}";

    /// <summary>The picture below that line.</summary>
    protected virtual Widget CreateRoad() => new UIResultRoad(Outcome);

    /// <summary>Offers the subscription that skips ads, unless the player has it.</summary>
    public static UIBaseButton ButtonSubscriptionNoAd() => new()
    {
        Name = "ButtonSubscriptionNoAd",
        Look = ButtonLook.Violet,
        Key = "Subscription/NoAdsButton",
        Icon = static () => "features/Subscription",
        IconSize = 64,
        Height = 120,
        IsShown = static () => DataManager.Features.IsFreeRewardAd?.Invoke() == false,
        Clicked = static () => PanelManager.Create(AddressableName.UISubscriptionPanel, static offer => offer.Show()),
    };

    /// <summary>Shows what subscriptions have added to this run. One that is bought here comes too late for it.</summary>
    private static Label SubscriptionBonus()
    {
        // Read once, while the panel is being built. A missing feature counts as a factor of 1,
        // which is no bonus; a gold factor of 1.2 leaves 0.2 and is shown as 20.
        DataFeatures features = DataManager.Features;
        (float gold, float exp) = ((features.ExtraGoldDungeon?.Invoke() ?? 1) - 1, (features.ExtraExpDungeon?.Invoke() ?? 1) - 1);
        // Rounding removes the float error of the subtraction, which would otherwise show up in
        // the percentage.
        string text = LocalizeText.GetLocalize("Subscription/RunBonus", MathF.Round(gold * 100), MathF.Round(exp * 100));
        return new Label
        {
            Text = () => text,
            Style = TextStyle.Small with { Size = 26 },
            IsActive = gold > 0 || exp > 0,
        };
    }

    /// <summary>
    /// Offered only while the rewards contain gold that has not been raised yet, so the button
    /// disappears once the claim has been made.
    /// </summary>
    private UIAdButton ButtonGetExtraGold() => new()
    {
        Name = "ButtonExtraGold",
        Place = "ui_end_game_get_extra",
        Placement = "endgame_doublereward",
        Key = "Result/ExtraGold",
        MinWidth = 400,
        Height = 120,
        IsShown = () => Outcome.CanClaimExtraGold,
        Rewarded = () =>
        {
            // Credited even if the panel has closed in the meantime; only the display depends on
            // IsOpen. The claim raises the gold entry within ItemRewards itself, so listing the
            // same rewards again shows the new amount.
            Outcome.ClaimExtraGold();
            if (IsOpen)
                SetupItemRewards();
        },
    };

    private void SetupItemRewards()
    {
        // One row up to seven rewards, 154 - 12 = 142 high, and two rows from eight on, 296 high.
        // The height does not grow beyond that.
        lootView.Height = (Outcome.ItemRewards.Count > SlotsInRow ? 2 : 1) * RowPitch - 12;
        lootView.Show(Outcome.ItemRewards);
    }

    /// <summary>
    /// A lost run that is the player's best gets the bright ribbon too, though its text still tells
    /// of a defeat.
    /// </summary>
    private Plate Title() => new()
    {
        Picture = () => IsWon || Outcome.IsBestStage ? "ui-kit-4/ribbon" : "ui-kit-4/ribbon.lost",
        MinWidth = 760,
        Height = 150,
        Components = [new UITweenScale { FromScale = new Vector2(1.8f), IsFading = true }],
        Children =
        [
            new Label
            {
                Text = () => LocalizeText.GetLocalize(IsWon ? LocalizeKey.CommonKey._Title_Win : LocalizeKey.CommonKey._Title_Lose),
                Style = TextStyle.Huge,
                Margin = new Edges(110, 0, 110, 30),
            },
        ],
    };

    /// <summary>
    /// Runs in the constructor, before the outcome is known. ZoneTxt and WaveTxt are therefore
    /// handed over as functions, and a subclass's versions are used when the labels ask for their
    /// text. The note about missing rewards and the list exclude each other by the same count.
    /// </summary>
    private Plate Summary() => new(Kit.Panel)
    {
        Components = [new UITweenFadeMove { Offset = new Vector2(120, 0), DelayIn = 0.1f }],
        Children =
        [
            new Column
            {
                Spacing = 16,
                Margin = new Edges(44, 36, 44, 44),
                Children =
                [
                    new Label { Text = () => ZoneTxt, Style = TextStyle.Title },
                    new Label { Text = WaveTxt, Style = TextStyle.Huge with { Size = 96 } },
                    road,
                    new Label { Text = BestWaveTxt, Style = TextStyle.Button with { Color = TextStyle.Critical.Color }, IsShown = () => Outcome.IsBestStage },
                    new Label { Key = "Result/NoRewards", Style = TextStyle.Body, IsShown = () => Outcome.ItemRewards.Count == 0 },
                    new Stack { IsShown = () => Outcome.ItemRewards.Count > 0, Margin = new Edges(0, 10, 0, 0), Children = [lootView] },
                    SubscriptionBonus(),
                ],
            },
        ],
    };

    /// <summary>
    /// Shows the count of this run as the record, which holds because the label appears only if
    /// IsBestStage is true.
    /// </summary>
    private Phrase BestWaveTxt() =>
        $"{LocalizeText.GetLocalize(LocalizeKey.CommonKey._BestCleaned)}: <color=green>{Outcome.StagesCleared}</color>/{Outcome.StageCount}";
}
