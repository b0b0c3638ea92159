/*
 * Presents a finished raid in two steps. The constructor builds the widgets with delegates that
 * read outcome and opponent when called, so Show(RaidOutcome) has to set both before it opens the
 * panel. It then starts Present, which plays a jingle, reveals the loot and lights the stars one
 * by one through StarsLit. The extra steel button may change the same outcome afterwards, and the
 * finish button loads the hall's scene.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The result of a raid: its stars, the destroyed share and the loot, which is credited before the panel opens.</summary>
public sealed class UITowerHallEndGamePanel : Panel
{
    private const float SecondsBeforeLoot = 0.5f;
    private const float SecondsBetweenStars = 0.2f;

    private readonly UILootCollectionView lootView = new() { HasEffects = true, Size = new Vector2(700, 142) };
    private readonly UIStarHolder stars;
    private readonly FilledText overflow = new("TowerHall/Title_SteelLost");
    private RaidOutcome outcome = null!;
    private string opponent = "";

    public UITowerHallEndGamePanel()
    {
        OverrideBack = true;
        // The holder asks for StarsLit and not for outcome.Stars, so the stars appear at the pace
        // at which Present counts them.
        stars = new UIStarHolder(210, places: 3) { StarsActive = () => StarsLit, Spacing = 10 };
        ((Widget)stars.Children[1]).At = new Vector2(0, 30);
        Add(new Fill(Kit.Veil.WithAlpha(0.72f), Kit.Veil.WithAlpha(0.94f)) { Components = [new UITweenFadeMove()] }, index: 0);
        Content = new Column
        {
            Spacing = 22,
            Children =
            [
                new UIRibbon
                {
                    Text = () => LocalizeText.GetLocalize(outcome.Stars > 0 ? "TowerHall/Title_RaidWon" : "TowerHall/Title_RaidLost"),
                    Picture = () => outcome.Stars > 0 ? "ui-kit-4/ribbon" : "ui-kit-4/ribbon.lost",
                    Margin = new Edges(0, 0, 0, 24),
                },
                stars,
                Summary(),
                new Row { Spacing = 28, Children = [UIBaseEndGamePanel.ButtonSubscriptionNoAd(), ExtraSteelButton(), FinishButton()] },
            ],
        };
    }

    public int StarsLit { get; private set; }

    public void Show(RaidOutcome result)
    {
        // The outcome comes first, because the opponent's text and the delegates of the ribbon,
        // labels and buttons are all read from it.
        outcome = result;
        opponent = LocalizeText.GetLocalize("TowerHall/Title_OpponentNameEndGame", outcome.OpponentName);
        PanelManager.Instance!.GetPanel<UITowerHallPvpPanel>()?.Close();
        Show();
        Run(Present());
    }

    private static UIBaseButton FinishButton() => new()
    {
        Name = "ButtonFinish",
        Key = "TowerHall/Title_BackToHall",
        Look = ButtonLook.Primary,
        MinWidth = 400,
        Height = 120,
        IsDefault = true,
        Clicked = static () => LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN),
    };

    /// <summary>
    /// The lower lines depend on separate conditions: the loot needs at least one reward, the
    /// no-loot text needs zero stars, and the overflow text needs lost steel. A raid with one star,
    /// no rewards and no lost steel therefore shows none of them.
    /// </summary>
    private Plate Summary() => new(Kit.Panel)
    {
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -60) }],
        Children =
        [
            new Column
            {
                Spacing = 10,
                Margin = new Edges(60, 30, 60, 40),
                Children =
                [
                    new Label { Text = () => opponent, Style = TextStyle.Button },
                    new Row
                    {
                        Spacing = 18,
                        Children =
                        [
                            new Label { Name = "Share", Text = () => $"{outcome.Share:0%}", Style = TextStyle.Huge with { Color = TextStyle.Critical.Color } },
                            new Label { Key = "TowerHall/Title_Destroyed", Style = TextStyle.Title },
                        ],
                    },
                    new Stack { IsShown = () => outcome.ItemRewards.Count > 0, Children = [lootView] },
                    new Label { Key = "TowerHall/Title_NoLoot", Style = TextStyle.Body, MinWidth = 700, IsShown = () => outcome.Stars == 0 },
                    new Label { Text = () => overflow.With((int)outcome.SteelLost), Style = TextStyle.Body with { Color = Kit.Bad }, IsShown = () => outcome.SteelLost > 0 },
                ],
            },
        ],
    };

    private UIAdButton ExtraSteelButton() => new()
    {
        Name = "ButtonExtraSteel",
        Key = "TowerHall/Title_ExtraSteel",
        MinWidth = 400,
        Height = 120,
        Place = "ui_end_game_get_extra",
        Placement = "towerhall_endgame_doublereward",
        IsShown = () => outcome.CanClaimExtraSteel,
        Rewarded = () =>
        {
            // The claim is made even if the panel has closed by the time the reward arrives; only
            // the redrawing of the loot depends on IsOpen.
            outcome.ClaimExtraSteel();
            if (IsOpen)
                lootView.Show(outcome.ItemRewards);
        },
    };

    private async Task Present()
    {
        SoundData? jingles = SoundController.Instance?.SoundData;
        if (outcome.Stars > 0)
            jingles?.PlayWinSFX();
        else
            jingles?.PlayLoseSFX();

        await Wait(SecondsBeforeLoot);
        lootView.Show(outcome.ItemRewards);
        // StarsLit goes up before PresentLastStar, so the holder's count already includes the star
        // being presented. With two stars the loop runs twice and waits 0.2 seconds after each;
        // with none it is skipped.
        while (StarsLit < outcome.Stars)
        {
            StarsLit++;
            stars.PresentLastStar();
            Sounds.Play(AddressableName.SFX_Star);
            await Wait(SecondsBetweenStars);
        }

        // Confetti needs a share of exactly 1 and starts after the last star's wait. A share of
        // 0.99 gets none.
        if (outcome.Share == 1)
            Celebration.Confetti(stars);
    }
}
