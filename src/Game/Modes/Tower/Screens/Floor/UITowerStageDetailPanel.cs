/*
 * Presents one floor before it is played: its challenge, its rewards, the wishlist with the
 * buttons to fill or reset it, and the play button. The constructor builds the whole layout before
 * any floor is known. Show(int) then stores the floor and its texts in fields, which the labels
 * and the play button read through lambdas. The card buttons follow TowerService directly, so they
 * change after a pick or a reset without a call from here.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>One floor before it is played: its rule or boss, its loot, and the five cards that the hero takes along.</summary>
public sealed class UITowerStageDetailPanel : Panel
{
    private readonly TowerService tower;
    private readonly UITowerBalcony balcony = new();
    /// <summary>
    /// Kept as a field because Summary places it in the layout while it is empty, and Show fills it
    /// later.
    /// </summary>
    private readonly Row loot = new() { Spacing = Kit.Gap };
    private int stage;
    private string title = "";
    private string titleChallenge = "";
    private string descChallenge = "";

    public UITowerStageDetailPanel(TowerService tower)
    {
        // Must come before Cards, which hands the service itself to the wishlist row and not a
        // lambda that reads it later.
        this.tower = tower;
        Add(balcony, index: 0);
        Content = new Overlay { Children = [Summary(), Cards(), PlayButton(), new UIScreenBar(EResource.Gold, EResource.BaseStone)] };
    }

    /// <param name="floor">Counted from 0.</param>
    public void Show(int floor)
    {
        // Also stores the floor in stage, which the play button needs when it is clicked.
        ChallengeData challenge = tower.ChallengeOf(stage = floor);
        (title, titleChallenge, descChallenge) = ($"{LocalizeText.GetLocalize("Tower/Title_Floor")} {floor + 1}", challenge.Title, challenge.Description);
        balcony.Show(challenge);
        foreach (LootParams reward in tower.RewardsOf(floor))
            loot.Add(UILootSlot.Create(reward.Data!, 132, hasTooltip: true));
        // The base panel opens last, when texts, scene and loot are in place.
        Show();
    }

    /// <summary>
    /// The margins leave 660 - 44 - 44 = 572 for the column, so the texts are held to 570.
    /// </summary>
    private Plate Summary() => new(Kit.Panel)
    {
        Size = new Vector2(660, 560),
        At = new Vector2(570, 50),
        Components = [new UITweenFadeMove { Offset = new Vector2(200, 0) }],
        Children =
        [
            new UIHeader { TitleText = () => title, Width = 520, Anchor = Anchor.Top.By(0.5f, 0.45f) },
            new Column
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(44, 76, 44, 48),
                Spacing = 12,
                Children =
                [
                    new Label { Name = "TitleChallenge", Text = () => titleChallenge, Style = TextStyle.Huge with { Size = 64 }, MaxWidth = 570 },
                    new Label { Name = "DescChallenge", Text = () => descChallenge, Style = TextStyle.Body with { Size = 31 }, Wraps = true, Width = 570, Grow = 1 },
                    new Label { Key = "Event/WinPays", Style = TextStyle.Small with { Size = 26 } },
                    loot,
                ],
            },
        ],
    };

    /// <summary>
    /// Five sockets of 132 with four gaps of 18.48 take about 734. With the spacing of 40 and the
    /// buttons' 390 that makes 1164 of the plate's 1260, so wider sockets soon need a wider plate.
    /// </summary>
    private Plate Cards() => new(Kit.Panel)
    {
        Anchor = Anchor.Bottom,
        At = new Vector2(-270, 32),
        Size = new Vector2(1260, 230),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -200) }],
        Children = [new Row { Spacing = 40, Children = [new UITowerStageBuffWishlist(tower, socketWidth: 132), CardButtons()] }],
    };

    /// <summary>
    /// The conditions of the three buttons exclude each other, so they share one place in the
    /// column. While CanPick is true the player can select; otherwise resets above 0 show the ad
    /// button, and 0 shows a disabled one whose click brings up the waiting time. A new condition
    /// must keep them exclusive.
    /// </summary>
    private Column CardButtons()
    {
        const float width = 390;
        FilledText resets = new("Tower/Title_ResetBuffCardLeft");
        return new Column
        {
            Spacing = 10,
            Width = width,
            Children =
            [
                new UIBaseButton
                {
                    // CanPick also decides whether the choice panel deals again, so a player who
                    // left with two cards finds this button and goes on with the third.
                    Name = "ButtonSelectBuff",
                    Key = "Tower/SelectCards",
                    Width = width,
                    IsShown = () => tower.CanPick,
                    Clicked = () => Run(LeaveFor<UITowerPreBuffChoicePanel>()),
                },
                new UIAdButton
                {
                    Name = "ButtonResetBuff",
                    Place = "reset_buff_ad_tower",
                    Key = "Tower/ResetCards",
                    Look = ButtonLook.Violet,
                    Width = width,
                    IsShown = () => !tower.CanPick && tower.ResetsLeft > 0,
                    Rewarded = tower.ResetWishlist,
                },
                new UIBaseButton
                {
                    Name = "ButtonNoResets",
                    Key = "Tower/ResetCards",
                    Width = width,
                    IsShown = () => !tower.CanPick && tower.ResetsLeft == 0,
                    IsEnabled = static () => false,
                    Refused = ShowNextResets,
                },
                new Label { Name = "ResetsLeft", Text = () => resets.With(tower.ResetsLeft, TowerGameSaves.ResetsPerDay), Style = TextStyle.Body, MaxWidth = width },
            ],
        };
    }

    /// <summary>
    /// The click sets no condition on the wishlist here; it passes the stored floor to the service
    /// as it is.
    /// </summary>
    private UIBaseButton PlayButton() => new()
    {
        Name = "ButtonPlayFloor",
        Key = "Event/Play",
        Look = ButtonLook.Primary,
        Sound = AddressableName.SFX_Button_Play,
        IsDefault = true,
        Anchor = Anchor.Bottom,
        At = new Vector2(650, 66),
        Size = new Vector2(500, 160),
        Components = [new UITweenFadeMove { Offset = new Vector2(0, -200) }],
        Clicked = () => tower.Play(stage),
    };

    private static void ShowNextResets()
    {
        // Counts to the next midnight of UtcClock: at 21:15 the toast names 2 hours 45 minutes,
        // and at midnight exactly a full day.
        TimeSpan wait = UtcClock.Now.Date.AddDays(1) - UtcClock.Now;
        PanelManager.ShowToast(LocalizeText.GetLocalize("Tower/NextResets", wait.InSentence()), seconds: 2.5f);
    }
}
