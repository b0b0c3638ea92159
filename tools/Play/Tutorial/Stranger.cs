/*
 * Plays the tutorial battle frame by frame until a campaign battle exists or the time is up, and
 * reports how it went. In each frame Act picks a new whim if the last has run out, derives the
 * wanted controls from it and lets Controls hold them on the device. Play meanwhile collects the
 * names of the lessons shown and the longest stretch without guidance.
 */
using Game.Battle;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>
/// Plays the tutorial battle for the first time. He does what the prompts say, but in between he runs backwards, presses too
/// early, stands still and pauses.
/// </summary>
public sealed class Stranger(EDevice device, ulong seed)
{
    private const double Timeout = 600;

    private readonly RandomSource dice = new(seed);
    private readonly Controls held = new(device);
    /// <summary>
    /// Kept between frames, as the next controls are worked out from the last ones.
    /// </summary>
    private TutorialPilot controls;
    private Whim whim;
    private double whimEnd;

    /// <summary>
    /// ChangeMind casts a number from 1 to 4 to this, so None must stay first and a new whim needs
    /// a wider range there.
    /// </summary>
    private enum Whim
    {
        None,
        RunsBackwards,
        PressesTooEarly,
        StandsStill,
        Pauses,
    }

    /// <summary>The share of his decisions in which he does not follow the prompt.</summary>
    public float Whims { get; init; } = 0.5f;

    public double FrameSeconds { get; init; } = TimeKeeper.Step;

    /// <summary>Plays until the campaign begins.</summary>
    public StrangerReport Play(HeadlessGame game)
    {
        TutorialGameController battle = game.EnterTutorial();
        List<string> lessons = [];
        (double start, double unguided, double longest) = (RealTime.Now, 0, 0);
        while (HeadlessGame.Battle == null && RealTime.Now < start + Timeout)
        {
            if (battle.IsAlive)
            {
                Act(battle, game.Hands);
                if (battle.GameTut.Lesson is { } lesson && !lessons.Contains(lesson.Name))
                    lessons.Add(lesson.Name);
                // A pause neither adds to the stretch nor ends it. A lesson, an open portal or a
                // battle that is not ready sets it back to 0.
                if (PanelManager.Instance?.Top is not UIPausePanel)
                    unguided = battle is { IsReady: true, GameTut.Lesson: null, Portal.IsOpen: false } ? unguided + FrameSeconds : 0;
                longest = Math.Max(longest, unguided);
            }

            game.Host.Frame(FrameSeconds);
        }

        game.Hands.LetGo();
        // Null means that the campaign was reached; otherwise the text tells where he got stuck.
        string? problem = HeadlessGame.Battle != null ? null
            : battle.IsAlive ? $"room {battle.Stage + 1} at {battle.GetMainActor().Position:0.0}, {battle.GameTut.Lesson?.Name}, "
                + $"enemies at [{string.Join(", ", battle.GetEnemySpawnHandler().Enemies.Select(static enemy => $"{enemy.Position:0.0}"))}]"
            : HeadlessGame.Describe();
        return new StrangerReport(problem, RealTime.Now - start, longest, lessons);
    }

    private void Act(TutorialGameController battle, Hands hands)
    {
        if (RealTime.Now >= whimEnd)
            ChangeMind(hands);

        // The first case goes before every whim: nothing is held while the battle is not ready or
        // is paused. Standing still and pausing fall through to the last case, which lets go as
        // well. Pressing too early starts from the last frame's controls, not from the prompt, so
        // a jump stays held until the dice flip it.
        controls = whim switch
        {
            _ when !battle.IsReady || PanelManager.Instance?.Top is UIPausePanel => default,
            Whim.None => controls.Next(battle),
            Whim.RunsBackwards => controls.Next(battle) with { Direction = -1 },
            Whim.PressesTooEarly => controls with { Jump = dice.Range(0, 6) == 0 ? !controls.Jump : controls.Jump, Drop = dice.Range(0, 9) == 0 },
            _ => default,
        };

        held.Hold(controls, hands);
    }

    private void ChangeMind(Hands hands)
    {
        // With Whims at 0 the comparison fails each time, and he follows the prompts throughout.
        whim = dice.Range(0f, 1f) < Whims ? (Whim)dice.Range(1, 5) : Whim.None;
        whimEnd = RealTime.Now + dice.Range(0.5f, whim == Whim.None ? 4 : 2.5f);
        // A pause from an earlier whim is ended first. Esc is pressed only if there was no such
        // button to tap, so one pause does not lead straight into another.
        if (!hands.Tap("ButtonContinue") && whim == Whim.Pauses)
            hands.Tap(Key.Escape);
    }
}
