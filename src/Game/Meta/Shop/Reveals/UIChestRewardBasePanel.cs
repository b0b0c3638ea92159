/*
 * Plays a chest reveal from loot handed to SetReward, which stores it, opens the panel and starts
 * Play. Play fills the counters and builds the strips, opens the chest, and waits until the strips
 * have been at rest long enough to read before it closes the panel. The strips start on an event
 * inside the opening animation, not from Play itself; hasStarted links the two. Subclasses supply
 * the targets and the right counter's total.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>
/// The reveal of a chest: it rattles and opens, strips fan out of its lid and stop from the outside in, and two counters climb.
/// It only shows loot that its caller has drawn. A subclass says which loot gets a strip and what the right counter adds up.
/// </summary>
public abstract class UIChestRewardBasePanel : Panel, IChestReveal
{
    private const float TimeWaitOpenChest = 0.2f;
    private const float SecondsBeforeClosing = 1;

    /// <summary>Closes the reveal even if an animation never ends.</summary>
    private const float LongestSeconds = 15;

    private static readonly Vector2 Lid = UIRevealHall.Foot + new Vector2(0, 130);

    private readonly UIRevealHall hall = new();
    private readonly Widget spawnPointScroller = new() { At = Lid, Size = Vector2.Zero };
    private readonly UIActor uiChest = new() { FigureHeight = 240, At = UIRevealHall.Foot + new Vector2(0, 120) };
    private readonly List<FXChestScroller> scrollers = [];
    /// <summary>
    /// Runs parallel to scrollers: the same index belongs to the same strip, so both lists must
    /// grow together.
    /// </summary>
    private readonly List<float> startDelays = [];
    private readonly SoundSource rattle = new() { Clip = Sounds.Find("Show/ChestLoop"), IsLooping = true };
    /// <summary>
    /// Needed when no loot gets a strip: the test for all strips having stopped is true for an
    /// empty list, and would end the wait before the chest has opened.
    /// </summary>
    private bool hasStarted;
    private bool isMusicBack;

    protected UIChestRewardBasePanel()
    {
        Add(hall, index: 0);
        Add(rattle);
        Add(new UIButtonDoubleTapListener { Tapped = Close });
        Content = new Overlay
        {
            Components = [new UITweenFadeMove()],
            Children =
            [
                spawnPointScroller,
                uiChest,
                CurrencyReward,
                OtherReward,
                new UIBaseButton
                {
                    Name = "ButtonSkip",
                    Key = "Common/Skip",
                    Look = ButtonLook.Violet,
                    Height = 80,
                    Anchor = Anchor.TopRight,
                    Margin = 32,
                    IsDefault = true,
                    Clicked = Close,
                },
            ],
        };
    }

    /// <summary>From the outermost strips to the middle.</summary>
    public IReadOnlyList<FXChestScroller> Scrollers => scrollers;

    /// <summary>All loot, merged.</summary>
    public IReadOnlyList<LootParams> Rewards { get; private set; } = [];

    public UIRevealCounter CurrencyReward { get; } = new() { At = UIRevealHall.Foot + new Vector2(-480, 20) };

    public UIRevealCounter OtherReward { get; } = new() { At = UIRevealHall.Foot + new Vector2(500, 20) };

    protected EChest Chest { get; private set; }

    protected IReadOnlyList<IReadOnlyList<LootParams>> RewardsRaw { get; private set; } = [];

    private RevealPace Pace => Chest is EChest.Golden10 or EChest.Hero10 ? RevealPace.Ten : RevealPace.Single;

    /// <summary>
    /// The loot must be stored before Play runs, because the pace, counters and strips are all
    /// derived from it. EndSounds is hooked to leaving, so that skipping also brings the music
    /// back.
    /// </summary>
    public void SetReward(EChest chest, IReadOnlyList<LootParams> rewards, IReadOnlyList<IReadOnlyList<LootParams>> rewardsRaw)
    {
        (Chest, Rewards, RewardsRaw) = (chest, rewards, rewardsRaw);
        Show();
        SoundController.Instance?.PauseMusic();
        WhenLeft(EndSounds);
        TimeOut(LongestSeconds);
        Run(Play());
    }

    /// <summary>The finds that get a strip, in the order in which they stop.</summary>
    protected abstract IEnumerable<RevealTarget> GetTargets();

    /// <summary>What the right counter shows.</summary>
    protected abstract ResourceData GetOtherSideData();

    protected ResourceData TotalOfFragments() => new(EResource.EquipmentRdFragment, GetAmountResource(EResource.MainWpFragment, EResource.BootFragment));

    protected ResourceData TotalOfStones() => new(EResource.HeroStoneRdFragment, GetAmountResource(EResource.BaseStone, EResource.LightStone));

    /// <summary>
    /// Both ends are included and compared by enum value, so the order of EResource decides what is
    /// summed. The result is 0 when nothing matches.
    /// </summary>
    protected double GetAmountResource(EResource first, EResource last) =>
        Rewards.Select(static loot => loot.Data).OfType<ResourceData>().Where(data => data.Resource >= first && data.Resource <= last).Sum(static data => data.Value);

    private async Task Play()
    {
        // A failure is logged and the panel still closes, so a broken animation does not hold the
        // player. Cancellation passes through and skips the Close below.
        try
        {
            SetupData();
            await Wait(TimeWaitOpenChest);
            Open();
            await Until(() => hasStarted && scrollers.TrueForAll(static scroller => scroller.Stopped));
            EndSounds();
            await Wait(SecondsBeforeClosing);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError(LogName, error);
        }

        Close();
    }

    private void SetupData()
    {
        ChestLook look = ChestLook.Of(Chest);
        hall.Light = look.Light;
        uiChest.Show(look.Figure);
        CurrencyReward.Set(new ResourceData(EResource.Gold, GetAmountResource(EResource.Gold, EResource.Gold)));
        OtherReward.Set(GetOtherSideData());
        // Finds are cut into lines in their given order: ten finds at two a line make five strips,
        // and an odd count leaves one find on the last.
        SpawnScroller([.. GetTargets().Chunk(Pace.NumberItemOfOneLine)]);
    }

    /// <summary>Makes as many strips as there are lines of finds: the outer left, the outer right, and so on to the middle.</summary>
    private void SpawnScroller(RevealTarget[][] lines)
    {
        RevealPace pace = Pace;
        for (int line = 0; line < lines.Length; line++)
        {
            // Two lines share a ring, mirrored about the upright. Five lines at 27 degrees get 54,
            // -54, 27, -27 and 0; four lines at 34 degrees get 51, -51, 17 and -17, with none in
            // the middle.
            int ring = line / 2;
            float angle = ((lines.Length - 1) / 2f - ring) * (line % 2 == 0 ? 1 : -1) * pace.OffsetAngle;
            float delay = ring == 0 ? pace.DelaySpawn : 0;
            (float positionInLine, float tileWidth) = pace.NumberItemOfOneLine > 1 ? (ring % 2 == 0 ? 690 : 730, 144) : (560, lines.Length == 1 ? 230 : 180);
            // Subtracting the strip's own delay keeps the stops evenly spaced. With the pace for
            // ten, the outer ring waits 0.3 and spins 1.2 seconds, ending at 1.5; the next rings
            // spin 2.4 and 3.3 seconds without delay, so each stops 0.9 after the last.
            scrollers.Add(spawnPointScroller.Add(new FXChestScroller(lines[line], angle, positionInLine, tileWidth)
            {
                TimeStop = pace.TimeChestFX + ring * pace.TimeDelayStop + pace.DelaySpawn - delay,
            }));
            startDelays.Add(delay);
        }
    }

    private void Open()
    {
        Sounds.Play("Show/ChestOpen");
        uiChest.SetAnimation(0, "open", isLoop: false, onEvent: (_, name) =>
        {
            // The event may arrive after the player has skipped, so a closed panel starts nothing.
            if (name == "attack_tracking" && IsOpen)
                StartScroller();
        });
        uiChest.AddAnimation(0, "open_idle", isLoop: true);
        AppearEffectBottom();
    }

    private void AppearEffectBottom()
    {
        Delay(0.5f, CurrencyReward.Appear);
        Delay(1.5f, OtherReward.Appear);
    }

    private void StartScroller()
    {
        hasStarted = true;
        // Starts at the run-out time so that the counters still climb for one second when there
        // are no strips. Five strips at the pace for ten give 3.3 + 1 = 4.3 seconds, set by the
        // middle one.
        float totalAnimationTime = FXChestScroller.RunOutSeconds;
        for (int i = 0; i < scrollers.Count; i++)
        {
            scrollers[i].StartScroll(startDelays[i]);
            totalAnimationTime = MathF.Max(totalAnimationTime, startDelays[i] + scrollers[i].TimeStop + FXChestScroller.RunOutSeconds);
        }

        CurrencyReward.Run(CurrencyReward.RunIncreaseReward(totalAnimationTime));
        OtherReward.Run(OtherReward.RunIncreaseReward(totalAnimationTime));
        rattle.Play();
        // The rattle ends half a second before the counters do, at 3.8 of 4.3 seconds, while the
        // last strip is braking.
        Delay(totalAnimationTime - FXChestScroller.RunOutSeconds / 2, rattle.Stop);
    }

    /// <summary>The music comes back with the finds, and at the latest when the panel leaves.</summary>
    private void EndSounds()
    {
        // Runs both after the strips stop and on leaving, so the flag lets the music continue only
        // once.
        rattle.Stop();
        if (isMusicBack)
            return;

        isMusicBack = true;
        SoundController.Instance?.ContinueMusic();
    }
}
