/*
 * Pays for a press through LuckyWheelService.Spin, plays the result turn by turn on
 * UILuckyWheelSpinView, and closes with the reward pop-up. The field shown holds the running
 * result and marks the panel as busy, which disables the buttons for spinning and for opening
 * other panels. The waits in between poll isSkipped, so setting it is enough to cut the show
 * short. EndSpin takes the result out of shown, so the rewards appear once, whichever of its
 * callers comes first.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The wheel in its tent. A press pays and credits all its turns at once; what follows is only shown.</summary>
public sealed class UILuckyWheelPanel : UIWheelSeasonPanel
{
    private const string SkipPreference = "Toggle_LuckyWheel";

    private readonly LuckyWheelService service;
    private readonly UILuckyWheelSpinView wheel;
    private readonly FilledText numberLeftToGetSpecialTxt = new("LuckyWheel/Title_Left");
    /// <summary>
    /// The result whose show is running, or null while the wheel is at rest.
    /// </summary>
    private WheelSpin? shown;
    /// <summary>
    /// Concerns the show of one press, while skipsAll is the stored setting from which each press
    /// starts.
    /// </summary>
    private bool isSkipped;
    private bool skipsAll = Preferences.Get(SkipPreference, 0) == 1;

    /// <summary>
    /// Needs a table with a special field, since table.Special throws when there is none.
    /// </summary>
    public UILuckyWheelPanel(LuckyWheelService service, LuckyWheelMissionService missions, LuckyWheelTable table, LuckyWheelCumulativeTable milestones) : base(service)
    {
        this.service = service;
        wheel = new UILuckyWheelSpinView(table) { At = new Vector2(-310, 90), Components = [new UITweenScale { FromScale = new Vector2(0.7f), IsFading = true }] };
        Add(new UITiledWall("wheel/tent"), index: 0);
        Content = new Overlay
        {
            Children =
            [
                // From the counter of keys to the left, beyond the edge of the widest screen.
                .. Enumerable.Range(0, 6).Select(static i => new Image("wheel/flags") { Anchor = Anchor.TopRight, At = new Vector2(-480 * i - 300, 14), Size = new Vector2(480, 120) }),
                wheel,
                Booth(table.Special),
                SideButtons(missions),
                new UILuckyWheelCumulativeView(service, milestones) { At = new Vector2(0, -434) },
                new UIScreenBar(EResource.WindKey),
            ],
        };
        // Added after the content, so that it lies on top and catches a press anywhere.
        Add(SkipButton());
    }

    public bool IsSpinning => shown != null;

    public override void OnBack()
    {
        // During a spin, going back only skips the show; the panel stays open until the next time.
        if (IsSpinning)
            isSkipped = true;
        else
            base.OnBack();
    }

    public override void Close()
    {
        // The loot is credited already, so a spin cut short by closing still has to show it. The
        // panel closes first, and the pop-up is asked for afterwards.
        base.Close();
        EndSpin();
    }

    private void OnSpinClicked(int turns)
    {
        // A second spin would overwrite shown, and the loot of the first would never be presented.
        if (IsSpinning)
            return;

        (shown, isSkipped) = (service.Spin(turns), skipsAll);
        // Null means that there is no result to show, and the panel stays ready for the next
        // press.
        if (shown != null)
            Run(StartSpin(shown));
    }

    /// <summary>
    /// Plays the turns in order with a rest after each. When isSkipped is set from the start, the
    /// rests and the loop fall through and EndSpin follows at once.
    /// </summary>
    private async Task StartSpin(WheelSpin spin)
    {
        await Rest(0.3f);
        // The test runs before each turn: a skip during turn 3 of 10 drops turns 4 to 10 from the
        // show, while spin.Loot still holds what they won.
        foreach (LuckyWheelEntity prize in spin.Fields.TakeWhile(_ => !isSkipped))
        {
            await wheel.StartSpin(prize.Id, () => isSkipped);
            await Rest(0.5f);
        }

        EndSpin();
    }

    /// <summary>
    /// The condition lets a skip end the rest early.
    /// </summary>
    private async Task Rest(float seconds)
    {
        if (!isSkipped)
            await Until(() => isSkipped, seconds);
    }

    /// <summary>Every ending comes here: watched, skipped, or cut short by the end of the season.</summary>
    private void EndSpin()
    {
        // Nothing is left to do when another ending came first, for instance when Close ran while
        // StartSpin was still waiting. Setting isSkipped below releases such a wait.
        if (shown is not { } spin)
            return;

        (shown, isSkipped) = (null, true);
        // The last field is where watching all the turns would have left the wheel, so a skipped
        // show ends in the same place. Land changes nothing if that field is lit already.
        wheel.Land(spin.Fields[^1].Id);
        PanelManager.ShowRewards(spin.Loot, isLoot: false, onRewardSpawnEvt: ChangeFrameGoldenKey);
    }

    /// <summary>
    /// Marks golden keys in the pop-up with a legendary frame. A slot that is empty or holds
    /// something else does not match the pattern and keeps its look.
    /// </summary>
    private static void ChangeFrameGoldenKey(UIInventorySlot slot)
    {
        if (slot.Item is { Data: ResourceData { Resource: EResource.GoldenKey } })
            (slot.Rarity, slot.HasFrame) = (ERarity.Legendary, true);
    }

    /// <summary>Covers the whole screen while the wheel turns.</summary>
    private Button SkipButton() => new()
    {
        Name = "ButtonSkip",
        Anchor = Anchor.Fill,
        IsDefault = true,
        IsShown = () => IsSpinning,
        Clicked = () => isSkipped = true,
        Children = [new Label { Text = InputHint.Of("LuckyWheel/TapToSkip"), Style = TextStyle.Button, At = new Vector2(-310, -296) }],
    };

    /// <summary>
    /// The special prize is set when the window is built and must have Reward.Data, while the turns
    /// left and the toggle are read live.
    /// </summary>
    private UIWindow Booth(LuckyWheelEntity special) => new()
    {
        Title = "LuckyWheel/Title",
        At = new Vector2(520, 36),
        Width = 740,
        Body = new Column
        {
            Spacing = 14,
            Children =
            [
                // First, so that the clock lies on the rays.
                new Widget { Height = 0, Children = [new Widget { At = new Vector2(0, -210), Children = [UIPrizeButton.Rays(400)] }] },
                CreateClock(),
                new Widget { Height = 230, Children = [UILootSlot.Create(special.Reward.Data!, 200, hasTooltip: true)] },
                new Label { Key = "LuckyWheel/Special", Style = TextStyle.Title },
                new Label { Name = "TurnsLeft", Text = () => numberLeftToGetSpecialTxt.With(service.TurnsToSpecial), Style = TextStyle.Label with { Color = TextStyle.Small.Color } },
                new Row { Spacing = Kit.Gap, Children = [SpinButton(1, ButtonLook.Secondary), SpinButton(10, ButtonLook.Primary)] },
                new Row
                {
                    Spacing = 16,
                    Children = [new UIToggle { Name = "ToggleSkip", IsOn = () => skipsAll, Switched = ChangeToggleSpin }, new Label { Key = "LuckyWheel/SkipTurns", Style = TextStyle.Body }],
                },
            ],
        },
    };

    /// <summary>
    /// Counts from the next press, because OnSpinClicked copies skipsAll into isSkipped; a show
    /// that is running goes on. The 1 or 0 stored here matches the test made when the panel is
    /// built.
    /// </summary>
    private void ChangeToggleSpin(bool isOn)
    {
        skipsAll = isOn;
        Preferences.Set(SkipPreference, isOn ? 1 : 0);
    }

    private UIPriceButton SpinButton(int turns, ButtonLook look)
    {
        // The cost depends on the number of turns alone, so it is worked out once for each button.
        ResourceData cost = LuckyWheelService.CostOf(turns);
        return new UIPriceButton
        {
            Name = $"ButtonSpin{turns}",
            Look = look,
            Size = new Vector2(320, 112),
            Price = () => cost,
            Caption = "LuckyWheel/Turn",
            IsEnabled = () => !IsSpinning,
            Clicked = () => OnSpinClicked(turns),
        };
    }

    private Column SideButtons(LuckyWheelMissionService missions) => new()
    {
        At = new Vector2(-816, 60),
        Spacing = 40,
        Components = [new UITweenFadeMove { Offset = new Vector2(-220, 0) }],
        Children =
        [
            SideButton<UILuckyWheelMissionPanel>("Missions", "features/Quest", new LuckyWheelNotifyCondition_CanClaimMission(missions)),
            SideButton<UILuckyWheelShopBundlePanel>("Bundles", "play-gifts/parcel.2", new LuckyWheelCondition_CanClaimBundleLogin(service)),
        ],
    };

    /// <summary>
    /// The name forms both the widget's name and its text key: "Missions" gives ButtonMissions and
    /// Events/Missions. T is the panel that a press opens.
    /// </summary>
    private UIMenuButton SideButton<T>(string name, string picture, NotifyCondition news) where T : Panel => new()
    {
        Name = $"Button{name}",
        Picture = () => picture,
        Title = $"Events/{name}",
        IsEnabled = () => !IsSpinning,
        Components = [news],
        Children = [new UIBadge()],
        Clicked = static () => PanelManager.Open<T>(),
    };
}
