/*
 * Measures the tower hall in one headless game, from entering the base to raiding and going back
 * and forth. Run prepares the save, the defending army and the clock once, and the measurements
 * then share that game, so their order counts. Dragging and Panels need the base that Entering
 * opens, and Panels comes before RedDot, which claims the idle output. Raiding lowers the levels,
 * so it follows the measurements of the full base. Leftovers comes last and counts what stays in
 * the host after many trips.
 */
using System.Diagnostics;
using System.Numerics;
using Bench.Start;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;
using Play;

namespace Bench.Hall;

/// <summary>The speed of the tower hall's base, panels and raid, and what trips between them leave behind.</summary>
internal sealed class HallGroup : BenchGroup
{
    private const int LastLevel = 10;
    private const int Trips = 50;
    /// <summary>
    /// Must stay below Trips. If both were equal, Leftovers would count only once and compare that
    /// count with zero.
    /// </summary>
    private const int WarmUpTrips = 5;

    public override string Name => "hall";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        PreparedSave.Apply(game.Host, dungeon: 5);
        HallVisits.SetLevels(LastLevel);
        FillLawns(game.Host);
        // The clock jumps 13 hours after the levels are set and before the base is entered, so the
        // base opens as after a long absence.
        UtcClock.Set(UtcClock.Now.AddHours(13));

        Entering(report, game);
        Dragging(report, game);
        Panels(report, game.Host);
        RedDot(report, game.Host);
        Raiding(report, game);
        Leftovers(report, game);
    }

    /// <summary>
    /// Saves an army on every second place, at indices 0, 2, 4 and so on. Zip stops at the shorter
    /// list, so nine places offer five spots, and if the level allows four enemies, four are
    /// placed. The enemies are the last ones in the level's list.
    /// </summary>
    private static void FillLawns(Host host)
    {
        MinionSpawnProperty allowed = host.Get<BuildingTable>().Require(EBuilding.DefenseTower).LevelAt(LastLevel).Find<MinionSpawnProperty>()!;
        host.Get<TowerHallModeService>().SaveArmy([.. Hillside.Places().Where(static (_, index) => index % 2 == 0)
            .Zip(allowed.Enemies.TakeLast(allowed.MaxSpawnPerMap), static (place, enemy) => new DefenseBuildingMinionArmy { Enemy = enemy, Position = place })]);
    }

    /// <summary>Without a window the fixed waits take no time, and no picture is read; the pages are unpacked here as the window would.</summary>
    private static void Entering(Report report, HeadlessGame game)
    {
        // The time starts before the pages are unpacked, so that this work counts as part of
        // entering. Each page is dropped at once, since only the cost of reading it matters here.
        long start = Stopwatch.GetTimestamp();
        foreach (AtlasPage page in Sprites.Pages.Where(static page => page.Group is "hall" or "battle"))
            page.ReadPixels().Dispose();
        game.EnterBase();
        game.Host.Renderer.Draw(new Batch());
        report.AtMost("from home to the base, besides the fixed waits", Stopwatch.GetElapsedTime(start).TotalSeconds, 1, "s");
    }

    /// <summary>
    /// Holds the pointer down through all measurements and moves it before each drawing, so the
    /// view is not measured at rest. The release at the end keeps the drag from running on into the
    /// panels.
    /// </summary>
    private static void Dragging(Report report, HeadlessGame game)
    {
        Batch batch = new();
        Vector2 sky = Screen.Size * new Vector2(0.4f, 0.2f);
        float time = 0;
        game.Point(InputKind.PointerDown, sky);
        // A limit of 0 bytes and one of 2 ms leave no room for code that is still being compiled,
        // so the frame is repeated until compiling has calmed down.
        Measure.Settle(Frame);
        report.AtMost("a frame of the full base while dragging", Measure.Milliseconds(Frame, runs: 1000), 2, "ms");
        report.AtMost("garbage of a frame of the full base while dragging", Measure.GarbageOfFrames(Frame), 0, "B");
        game.Point(InputKind.PointerUp, sky);

        void Frame()
        {
            // The captured time grows by 0.05 with each call and is kept between measurements. The
            // pointer swings up to 300 to either side and needs about 126 frames for a full swing.
            game.Point(InputKind.PointerMove, sky + new Vector2(MathF.Sin(time += 0.05f) * 300, 0));
            game.Host.Renderer.Draw(batch);
        }
    }

    private static void Panels(Report report, Host host)
    {
        // The manager's instance is taken as present, so the base must be open by now.
        TowerHallModeManager manager = TowerHallModeManager.Instance!;
        BuildingBase hall = manager.GetBuilding(EBuilding.Hall)!;
        ScreenTiming.Opening<UITowerHallBuildingPanel>(report, host, "the hall's panel", panel => panel.Show(hall));
        ScreenTiming.Opening<UITowerHallBuildingPanel>(report, host, "the defence tower's panel", panel => panel.Show(manager.DefenseTower));
        ScreenTiming.Opening<UITowerHallIdleResourceResultPanel>(report, host, "the collecting panel", panel => panel.Show(hall));
        ScreenTiming.Opening<UIDefenseTowerSetupPanel>(report, host, "the defence setup", panel => panel.Show(manager.DefenseTower));
    }

    /// <summary>With nothing to do, every reason is asked.</summary>
    private static void RedDot(Report report, Host host)
    {
        TowerHallMapSave map = host.Get<TowerHallMapSave>();
        // Collects from each type of building and then uses up the free and the ad plays, which
        // removes these reasons for the dot. The saved counts must be in place before Validate is
        // measured.
        Array.ForEach(Enum.GetValues<EBuilding>(), type => host.Get<TowerHallModeService>().ClaimIdle(type, isDoubled: false));
        (map.PlayFreeLeft, map.PlayAdLeft) = (0, 0);
        map.Save();

        // Created outside the measured call, so that its own memory is not counted against the
        // limit of 0 bytes.
        TowerHallNotifyCondition dot = host.Create<TowerHallNotifyCondition>();
        report.AtMost("garbage of the red dot", Measure.Garbage(() => dot.Validate()), 0, "B");
    }

    private static void Raiding(Report report, HeadlessGame game)
    {
        // Level 5 replaces the last level from here on, for the trips in Leftovers too.
        HallVisits.SetLevels(5);
        Bot bot = new(BotProfile.Usual, 1);
        game.StartRaid(bot);
        (double began, long start) = (RealTime.Now, Stopwatch.GetTimestamp());
        game.PlayRaid(bot);
        // Divides the time that passed in the game by the time on the stopwatch: 120 s of raid
        // played in 6 s give 20. Both are read after StartRaid, so loading the raid does not
        // count.
        report.AtLeast("a raid without a window, times real time", (RealTime.Now - began) / Stopwatch.GetElapsedTime(start).TotalSeconds, 20, "x");
    }

    /// <summary>
    /// Makes the same round trip again and again and compares two counts of what the host holds.
    /// What the first trips load once and keep is in both counts and cancels out.
    /// </summary>
    private static void Leftovers(Report report, HeadlessGame game)
    {
        (int Objects, int Listeners, double Memory) early = default, late = default;
        for (int trip = 1; trip <= Trips; trip++)
        {
            LevelStarter.Instance.LoadMenuScene();
            game.GoHome();
            game.EnterBase();
            // The trip's number is the seed, so the bot does not repeat one raid, yet a second run
            // of the bench plays the same series.
            TowerHallGameController raid = game.StartRaid(new Bot(BotProfile.Careful, (ulong)trip));
            game.Host.Run(3);
            // A building is struck before the hero leaves, so that the raid is left with a fight
            // begun and not untouched.
            RaidTrials.Strike(TowerHallModeManager.Instance!.Buildings[0], raid.GetMainActor()!);
            raid.Leave();
            game.ArriveInBase();
            game.Host.Run(3);
            // Shifts the last count to early and takes a new one. After trip 5 early is still
            // empty and late holds the first count; after trip 50 early holds that of trip 5. The
            // difference thus covers the 45 trips between them.
            if (trip is WarmUpTrips or Trips)
                (early, late) = (late, ChangeTimings.Count(game.Host));
        }

        report.AtMost("objects that 50 trips between home, base and raid leave behind", late.Objects - early.Objects, 0, "");
        report.AtMost("listeners that 50 trips leave behind", late.Listeners - early.Listeners, 0, "");
    }
}
