/*
 * Drives one run frame by frame until FindEnd names an outcome, and returns it as a report. Each
 * pass notes the state of the room, looks for an end, then either interrupts the game or lets the
 * bot act, and finally advances one frame. The battle is looked up afresh in each pass, because an
 * interruption can restart the game. Stages, deadline and the quit flag are never reset, so one
 * object serves one run.
 */
using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Play;

/// <summary>Runs the frames of one run, records each stage and interrupts the game as the bot's profile says.</summary>
internal sealed class RunSession(HeadlessGame game, Bot bot, int lastStage)
{
    /// <summary>
    /// Real seconds allowed in one room before the run counts as stuck; each new map starts the
    /// limit again.
    /// </summary>
    private const double LongestStage = 400;

    private static readonly Vector2[] WindowSizes = [new(1920, 1080), new(1024, 768), new(2520, 1080), new(1280, 720)];

    private readonly RandomSource dice = new(game.Host.Options.Seed ?? 0);
    private readonly List<StageReport> stages = [];
    private readonly StatWatch stats = new();
    private Map? room;
    private double enteredAt;
    private double deadline = RealTime.Now + LongestStage;
    private float healthAtDoor;
    private bool isRecorded;
    private bool hasQuit;

    public RunReport Play()
    {
        while (true)
        {
            // Comes before the search for an end, so that a stage finished in the last frame still
            // gets into the report.
            if (HeadlessGame.Battle is { } battle)
                Watch(battle);
            if (FindEnd() is { } end)
                return Report(end);

            // Turns a rate per minute into a chance per pass: 3 a minute with a step of 0.02
            // seconds gives 0.001.
            if (HeadlessGame.Battle != null && dice.Chance(bot.Profile.InterruptionsPerMinute * TimeKeeper.Step / 60))
                Interrupt();
            else
                bot.Act(game.Hands);
            game.Host.Frame();
            stats.Watch();
        }
    }

    private ERunEnd? FindEnd()
    {
        // The result panel is asked first, since it alone tells a win from a defeat. Being home
        // without it means a quit only if the session pressed the confirm button.
        if (PanelManager.Instance?.Panels.OfType<UIBaseEndGamePanel>().FirstOrDefault() is { } result)
            return result.Outcome.Result == EBattleResult.Win ? ERunEnd.Won : ERunEnd.Lost;
        if (HeadlessGame.IsAtHome)
            return hasQuit ? ERunEnd.Quit : ERunEnd.Failed;
        if (HeadlessGame.Battle?.Stage >= lastStage)
            return ERunEnd.Stopped;
        return RealTime.Now > deadline ? ERunEnd.Stuck : null;
    }

    private void Watch(BaseGameplayController battle)
    {
        if (battle.GetLevelBuilder().CurrentMap is { } map && map != room)
        {
            // Must run before the next assignment, which overwrites the entry time and the flag of
            // the room being left.
            NoteLeaving();
            (room, enteredAt, deadline, isRecorded) = (map, Clock.Now, RealTime.Now + LongestStage, false);
            healthAtDoor = battle.GetMainActor()!.HealPercent;
        }

        if (isRecorded || !(battle.IsStageCleared || battle.IsFinished) || battle.RoomEntity is not { } row)
            return;

        isRecorded = true;
        stages.Add(new StageReport(battle.Stage + 1, row.RoomId, row.Map, Clock.Now - enteredAt, battle.GetMainActor()!.HealPercent, battle.IsStageCleared)
        {
            HealthAtDoor = healthAtDoor,
        });
    }

    private void NoteLeaving()
    {
        // Only when the current room was recorded is the last entry its own; otherwise the time
        // would go to an earlier room.
        if (isRecorded)
            stages[^1] = stages[^1] with { SecondsInRoom = Clock.Now - enteredAt };
    }

    private RunReport Report(ERunEnd end)
    {
        // No new map follows the last room, so its time is closed here.
        NoteLeaving();
        game.Hands.LetGo();
        RunReport report = new(end, stages, $"seed {game.Host.Options.Seed}, {bot.Profile.Name}, {HeadlessGame.Describe()}") { WrongStats = [.. stats.Found] };
        foreach (string difference in report.WrongStats)
            game.Host.FailAtEnd($"{difference}: {report}");
        return report;
    }

    private void Interrupt()
    {
        // Of 40 equal draws, 14 press Escape, 12 resize, 6 pause, 7 restart and 1 quits. Without a
        // session to resume, the 7 do nothing.
        switch (dice.Range(0, 40))
        {
            case < 14:
                game.Hands.Tap(Key.Escape);
                break;
            case < 26:
                game.Host.Window.Resize(dice.Pick(WindowSizes));
                break;
            case < 32:
                game.Host.SetPaused(true);
                game.Host.Run(dice.Range(0.1f, 2));
                game.Host.SetPaused(false);
                break;
            case < 39 when DataManager.Save.DungeonSession.IsPlaying:
                game.Restart();
                game.Resume();
                break;
            case 39:
                QuitFromPause();
                break;
        }
    }

    private void QuitFromPause()
    {
        if (!game.Hands.Tap("PauseButton"))
            return;

        game.Host.Run(1);
        game.Hands.Tap("ButtonHome");
        game.Host.Run(1);
        hasQuit |= game.Hands.Tap("ButtonConfirm");
    }
}
