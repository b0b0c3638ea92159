/*
 * Holds the controls of the base and hides them while something else takes their place.
 * RaidButtons offers the button that fits the next ticket, and Attack books the raid, steps aside
 * and opens the search panel. Other panels use StepAsideFor, which pairs a StepAside with a
 * ComeBack when they close. Both work on covers, the number of reasons to stay hidden, and leaving
 * for the menu adds one too.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The controls of the base: back button, currencies, missions and the raid button.</summary>
public sealed class UITowerHallMainPanel : Panel
{
    private static readonly Vector2 RaidButtonSize = new(440, 136);

    private readonly RaidService raids;
    /// <summary>
    /// Two panels that overlap raise this from 0 to 2; the first to close leaves it at 1, and only
    /// the second brings the controls back.
    /// </summary>
    private int covers;

    public UITowerHallMainPanel(TowerHallMapSave save, RaidService raids, TowerHallMissionTable missions)
    {
        this.raids = raids;
        Content = new Overlay
        {
            Children =
            [
                new UITowerHallMission(missions),
                new Stack
                {
                    Anchor = Anchor.BottomRight,
                    Margin = new Edges(0, 0, 40, 36),
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -220) }],
                    Children =
                    [
                        new Stack { Name = "GroupAttackButton", IsShown = () => save.CanAttack, Children = RaidButtons(save) },
                        new Label { Key = "TowerHall/Title_RaidWaits", Style = TextStyle.Label, IsShown = () => !save.CanAttack },
                    ],
                },
                new UIScreenBar(EResource.Gold, EResource.Steel, EResource.Gem),
            ],
        };
    }

    /// <summary>True while another panel replaces this one, or the player is leaving.</summary>
    public bool IsAside => covers > 0;

    /// <summary>Hides this panel until the given one, and all others passed to this method, have closed.</summary>
    public void StepAsideFor(Panel panel)
    {
        // The count is raised before ComeBack is registered, so the closing of the panel lowers a
        // count that already includes it.
        Run(StepAside());
        panel.WhenLeft(ComeBack);
    }

    public override void OnBack()
    {
        // Leaving raises covers as well, so a second press of back during the transition does
        // nothing.
        if (!IsAside && !LevelStarter.Instance.IsBusy)
            Run(BackToMenuOnClicked());
    }

    /// <summary>
    /// The buttons share one place. Each is shown for a different value of NextTicket, so no two
    /// appear together.
    /// </summary>
    private Widget[] RaidButtons(TowerHallMapSave save)
    {
        string raid = LocalizeText.GetLocalize("TowerHall/Title_Raid");
        TextStyle large = TextStyle.Title with { Size = 54 };
        return
        [
            new UIBaseButton
            {
                Name = "ButtonRaid", Look = ButtonLook.Primary, Size = RaidButtonSize, TextStyle = large, Icon = static () => "hall-parts/raid", IconSize = 88,
                Text = () => $"{raid} ({save.PlayFreeLeft}/{save.MaxFreePlay})",
                IsShown = () => raids.NextTicket == ERaidTicket.Free,
                Clicked = () => Attack(ERaidTicket.Free),
            },
            new UIAdButton
            {
                Name = "ButtonRaidAd", Look = ButtonLook.Primary, Size = RaidButtonSize, TextStyle = large, Place = "towerhall_pvp_ad", Placement = "towerhall_pvp",
                Text = () => $"{raid} ({save.PlayAdLeft}/{save.MaxAdPlay})",
                IsShown = () => raids.NextTicket == ERaidTicket.Ad,
                MayShow = () => raids.CanBook,
                Rewarded = () => Attack(ERaidTicket.Ad),
            },
            new UIBaseButton
            {
                Name = "ButtonRaidSpent", Size = RaidButtonSize, Key = "TowerHall/Title_NoRaidsLeft",
                IsShown = () => raids.NextTicket == ERaidTicket.None,
                IsEnabled = static () => false,
                WhyNot = static () => "TowerHall/Title_NoRaidsLeft",
            },
        ];
    }

    private void Attack(ERaidTicket ticket)
    {
        // Book stands last, so no ticket is booked if the panel is closed or aside. An ad's reward
        // passes the same checks, since the state may have changed while the ad ran.
        if (IsOpen && !IsAside && raids.Book(ticket))
        {
            // No ComeBack is registered for this step, so the controls stay hidden while the
            // search leads on to the raid.
            Run(StepAside());
            PanelManager.Open<UITowerHallFindOpponentPanel>();
        }
    }

    private async Task BackToMenuOnClicked()
    {
        await StepAside();
        TowerHallScene.LeaveTowerHall();
    }

    private Task StepAside()
    {
        TouchMode = TouchMode.Transparent;
        // Only the step from 0 to 1 plays the transition. Later callers get a finished task, as
        // the controls are already hidden or on their way out.
        return covers++ == 0 ? HideByTransitions() : Task.CompletedTask;
    }

    private void ComeBack()
    {
        // The count is lowered even when the panel is closed, but the controls return only at 0
        // and while it is open.
        if (--covers > 0 || !IsOpen)
            return;

        TouchMode = TouchMode.Open;
        Run(ShowByTransitions());
    }
}
