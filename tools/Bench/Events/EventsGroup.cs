/*
 * Measures how fast the event screens open and draw and how much garbage they and their red dots
 * make, and holds each figure against a limit in the report. Run starts one headless game, brings
 * it to the home screen and unlocks the pass and the wheel; all later measurements use that same
 * game. The scrolling pass and the turning wheel come last, and both go through MeasureFrames,
 * which also closes the screen it was given.
 */
using Engine;
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;

namespace Bench.Events;

/// <summary>The screens of quests, pass, login week and wheel, a counted action, and the red dots.</summary>
internal sealed class EventsGroup : BenchGroup
{
    public override string Name => "events";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        Host host = game.Host;
        game.GoHome();
        host.Run(3);
        Array.ForEach([EFeature.BattlePass, EFeature.LuckyWheel], DataManager.Save.ButtonFeature.Unlock);
        host.Renderer.Draw(new Batch());
        MeasureRedDots(report, host);

        const int Actions = 100;
        double time = Measure.Milliseconds(static () =>
        {
            for (int i = 0; i < Actions; i++)
                Messenger.Broadcast(EventKey.Action_OpenSilverChest);
        });
        // The time is in milliseconds for all the actions together: 0.2 ms gives 0.2 * 1000 / 100
        // = 2 us for one, within the limit of 5.
        report.AtMost("a counted action", time * 1000 / Actions, 5, "us");

        ScreenTiming.Opening<UIQuestPanel>(report, host, "the quest board");
        ScreenTiming.Opening<UIDungeonWorldPanel>(report, host, "the list of worlds");
        ScreenTiming.Opening<UIBattlePassPanel>(report, host, "the pass");
        ScreenTiming.Opening<UIGettingsBattlePassPanel>(report, host, "the pass's offer");
        ScreenTiming.Opening<UISevenDaysLoginPanel>(report, host, "the login week");
        ScreenTiming.Opening<UISevenDaysLoginBundlePanel>(report, host, "its bundle screen");
        ScreenTiming.Opening<UILuckyWheelPanel>(report, host, "the wheel");
        ScreenTiming.Opening<UILuckyWheelMissionPanel>(report, host, "its mission list");
        ScreenTiming.Opening<UILuckyWheelShopBundlePanel>(report, host, "its shop");
        MeasurePass(report, host);
        MeasureWheel(report, host);
    }

    private static void MeasureRedDots(Report report, Host host)
    {
        BattlePassService pass = host.Get<BattlePassService>();
        LuckyWheelService wheel = host.Get<LuckyWheelService>();
        LuckyWheelMissionService missions = host.Get<LuckyWheelMissionService>();
        SevenDaysLoginService login = host.Get<SevenDaysLoginService>();
        QuestButtonNotifyCondition quests = host.Create<QuestButtonNotifyCondition>();
        AchievementService achievements = host.Get<AchievementService>();
        DungeonWorldNotifyCondition worlds = host.Create<DungeonWorldNotifyCondition>();
        // The single | evaluates every condition even when the first is already true, so the
        // figure covers them all; with || a lit dot would hide the cost of those behind it.
        report.AtMost("garbage of the goals' red dots", Measure.Garbage(() => _ = quests.Validate() | achievements.CanReceive() | worlds.Validate()), 0, "B");
        report.AtMost("garbage of the red dots", Measure.Garbage(() => _ = pass.HasNotify | wheel.CanClaimCumulativeReward | missions.CanReceive | login.CanClaim), 0, "B");
    }

    private static void MeasurePass(Report report, Host host)
    {
        UIBattlePassPanel screen = PanelManager.Open<UIBattlePassPanel>();
        host.Run(1);
        ScrollView road = screen.FindBelow<ScrollView>()!;
        // The remainder sends the road back to its start once it passes the end, so it moves in
        // all the frames: with a range of 1000, an offset of 980 becomes 1017 % 1000 = 17.
        MeasureFrames(report, host, "the scrolling pass", screen, runs: 600, () => road.Offset = road.Offset with { X = (road.Offset.X + 37) % road.Range.X });
    }

    /// <summary>The frames lie within one press of ten turns, and include the landings with their particles.</summary>
    private static void MeasureWheel(Report report, Host host)
    {
        Rewards.Grant(LootParams.Of(EResource.WindKey, 10));
        UILuckyWheelPanel screen = PanelManager.Open<UILuckyWheelPanel>();
        host.Run(1);
        ((Button)screen.FindNamed("ButtonSpin10")!).Click();
        host.Run(4);
        // There is nothing to move by hand here, because the click above has already set the wheel
        // turning.
        MeasureFrames(report, host, "the turning wheel", screen, runs: 600, static () => { });
    }

    private static void MeasureFrames(Report report, Host host, string name, Panel screen, int runs, Action move)
    {
        Batch batch = new();
        report.AtMost($"{name}, a frame", Measure.Milliseconds(Frame, runs), 1, "ms");
        double garbage = Measure.Garbage(Frame, runs);
        // The screen has to be closed before the next line, which measures frames without it as
        // the baseline to subtract. That baseline runs host.Frame alone, so whatever the drawing
        // allocates stays in the difference.
        screen.Deactivate();
        report.AtMost($"garbage of {name} beyond the home screen's, a frame", garbage - Measure.Garbage(host.Frame, runs), 16, "B");

        void Frame()
        {
            move();
            host.Frame();
            host.Renderer.Draw(batch);
        }
    }
}
