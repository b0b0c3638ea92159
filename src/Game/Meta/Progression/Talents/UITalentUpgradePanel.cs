/*
 * Lets the player pick from a paid board. Show starts Play, which spins the reels and then allows
 * a pick; a reroll has the service draw new talents and starts Play again. The flag
 * isWaitingForPick is shared by the reels, the reroll buttons and PickThis, and is true only from
 * the end of a spin until a pick or the next spin. A pick is claimed at once, but its flight to
 * the book waits in handOver until this panel closes.
 */
using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The shrine: three reels that stop on the talents of the paid board, and the two ways to spin them again.</summary>
public sealed class UITalentUpgradePanel : Panel
{
    private const float ReelPitch = 360;
    private const float PickedSeconds = 0.5f;

    private readonly TalentService service;
    private readonly UITalentUpgradeViewItem[] talentItems;
    private UITalentPanel? parentPanel;
    private bool isWaitingForPick;
    /// <summary>
    /// Set by a pick; it stays null when the panel closes without one, and then no flight starts.
    /// </summary>
    private Action? handOver;

    public UITalentUpgradePanel(TalentService service)
    {
        this.service = service;
        // The flag is passed as a delegate, so each reel sees its current value and not the one at
        // construction.
        talentItems = [.. Enumerable.Range(0, TalentService.BoardSize).Select(_ => new UITalentUpgradeViewItem(service, () => isWaitingForPick, PickThis))];
        Add(new Veil(), index: 0);
        Add(new Veil(), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new Image("talents/shrine")
                {
                    Size = new Vector2(1400, 940),
                    At = new Vector2(0, 56),
                    Children = [.. talentItems],
                    Components = [new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true }],
                },
                new Row
                {
                    At = new Vector2(0, -474),
                    Spacing = Kit.Gap,
                    IsShown = () => isWaitingForPick && service.CanReroll,
                    Children = [.. CreateRerolls()],
                    Components = [new UIFadeOnEnable { Duration = 0.2f }],
                },
                new UIScreenBar(EResource.Gem),
            ],
        };
        // The lambda reads handOver at closing time, so it can be attached long before a pick sets
        // the field.
        OnClosed += () => handOver?.Invoke();
    }

    public void Show(UITalentPanel parent)
    {
        parentPanel = parent;
        Show();
        Run(Play());
    }

    private Widget[] CreateRerolls() =>
    [
        new UIPriceButton { Name = "ButtonRerollGem", Look = ButtonLook.Violet, Caption = "Talent/Reroll", Price = () => service.RerollCost, Clicked = () => Reroll(service.RerollByGems) },
        new UIAdButton { Key = "Talent/Reroll", Place = "talent_reroll_ads", Placement = "talent_reroll", IsShown = () => service.CanRerollByAd, Rewarded = () => Reroll(service.RerollByAd) },
    ];

    private void Reroll(Func<bool> roll)
    {
        // The flag is tested before roll, which may pay, so a click during a spin costs nothing.
        // IsOpen comes last: a roll that succeeds after the panel has closed still counts, and
        // only the spin is skipped.
        if (isWaitingForPick && roll() && IsOpen)
            Run(Play());
    }

    /// <summary>Each reel runs half a second longer than the one before.</summary>
    private async Task Play()
    {
        isWaitingForPick = false;
        List<TalentEntity> board = service.Board;
        for (int i = 0; i < talentItems.Length; i++)
        {
            // A board holds fewer than three talents when fewer are left to raise; the surplus
            // reels are hidden. The positions are -360, 0 and 360.
            talentItems[i].SetActive(i < board.Count);
            talentItems[i].At = new Vector2((i - 1) * ReelPitch, 0);
        }

        // Zip stops at the shorter list, so hidden reels do not spin. Three reels get 1, 1.5 and 2
        // seconds with 16, 18 and 20 fillers, and WhenAll waits for the slowest.
        await Task.WhenAll(board.Zip(talentItems).Select(static (pair, i) => pair.Second.Spin(pair.First, duration: 1 + 0.5f * i, fillers: 16 + 2 * i)));
        isWaitingForPick = true;
        PanelManager.Instance?.NoteNewButtons();
    }

    private void PickThis(UITalentUpgradeViewItem reel, TalentEntity talent)
    {
        // The claim is saved here, before any effect, so closing the panel early does not lose the
        // level.
        if (!isWaitingForPick || !service.ClaimTalent(talent.Id))
            return;

        isWaitingForPick = false;
        // The second click of a double click needs no answer.
        PanelManager.Instance?.NoteNewButtons();
        // The screen position is taken now, while the reel is still shown, and kept for the
        // flight.
        Vector2 from = reel.Celebrate();
        // The flight runs on the parent, because it starts when this panel has closed.
        handOver = () => parentPanel?.Run(parentPanel.EffectUpgrade(talent, from));
        TimeOut(PickedSeconds);
    }
}
