/*
 * Drives the running game from a text file of commands. The constructor starts Play, which takes
 * the lines in order and awaits Do for each, so a command begins only when the one before has
 * finished. Do returns false for what is unknown or took too long, and Play then stops with Fail.
 * Most commands poll the game's state through Until and act through host.Input, as a player's keys
 * and fingers would. Picture is a request to other code, which has to set it back to null once the
 * frame is saved.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;
using Game.Battle;
using Game.Data;
using Game.Home;
using Game.Modes;
using Game.UI;

namespace Desktop;

/// <summary>
/// Plays the program as a person would, for checks and pictures: one command a line. Each waits until it can be done, and
/// what cannot be done within a minute ends the program with an error, as does every error in the log.
/// </summary>
internal sealed class Script : Owner
{
    public const string HELP = """
          newcomer            as the first command: a new save meets the tutorial, which scripts otherwise go without
          learn 6             does by keys what the tutorial's prompts say, until that room begins; 6 is past the last
          home                answers lessons and pop-ups with Enter and Esc, until the home screen stays free
          scene MainScene     waits until that scene is played and nothing covers it
          tap ButtonPlay      puts a finger on the widget of that name; "ChestSilver/ButtonKey" on the one inside that card
          key Escape          presses a key; "key D 1.5" holds it for so many seconds
          type Ada            writes a word into the field that takes the keyboard
          reach 2             runs to and fro, standing still while the hero has a target, until that stage begins
          wait 2              lets seconds pass
          picture home.png    saves what is seen
          measure             says how long the program runs, in seconds, and how much memory it takes besides pictures, in MB
          minimise            minimises the window; needs a window manager
          load 3              says what share of one core the program uses during so many seconds, in percent
          close               ends the program in good order
          kill                ends it without a word, as a crash does
        """;

    /// <summary>
    /// In seconds. Commands of many steps allow a multiple of it: 120 for home, 180 for reach and
    /// 240 for the rooms of learn.
    /// </summary>
    private const float Patience = 60;
    private const float Touch = 0.08f;

    private readonly Host host;
    private readonly GameWindow window;

    public Script(Host host, GameWindow window, string file)
    {
        (this.host, this.window) = (host, window);
        // This has to precede Run, because the newcomer command sets it back to true.
        host.Get<TutorialSwitch>().IsOn = false;
        host.Log.Written += line =>
        {
            // Fail writes to the console and not to this log, so its own message does not raise
            // the event again.
            if (line.Level == LogLevel.Error)
                Fail("An error was logged.");
        };
        Run(Play(File.ReadAllLines(file)));
    }

    public override TimeKind Time => TimeKind.Real;

    /// <summary>Something went wrong.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Where the next frame is to be saved.</summary>
    public string? Picture { get; set; }

    private async Task Play(string[] lines)
    {
        foreach (string line in lines.Select(line => line.Trim()).Where(line => line != "" && !line.StartsWith('#')))
        {
            Console.WriteLine($"> {line}");
            // Words end at spaces, so neither a widget's name nor a typed word can contain one.
            // "key D 1.5" becomes the command "key", what "D" and howLong "1.5"; further words are
            // ignored.
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!await Do(words[0], words.ElementAtOrDefault(1) ?? "", words.ElementAtOrDefault(2)))
            {
                Fail($"\"{line}\" cannot be done.");
                return;
            }
        }

        // The end of the file closes the program, even without a close command.
        host.Quit();
    }

    private async Task<bool> Do(string command, string what, string? howLong)
    {
        switch (command)
        {
            case "newcomer":
                host.Get<TutorialSwitch>().IsOn = true;
                return true;
            case "learn":
                return await Learn(int.Parse(what, CultureInfo.InvariantCulture));
            case "home":
                return await FreeHome();
            case "scene":
                // A loading screen that does not exist counts as not shown.
                return await Until(() => Scenes.ActiveName == what && LoadingScreen.Instance is not { IsShown: true }, Patience);
            case "tap":
                return await Until(() => PlaceOf(what) != null, Patience) && await Tap(PlaceOf(what)!.Value);
            // A name that is no Key fails the condition and falls to the default case, so the
            // script ends with an error.
            case "key" when Enum.TryParse(what, out Key key):
                host.Input.Press(key);
                await Wait(Seconds(howLong ?? "0.08"));
                host.Input.Release(key);
                return true;
            case "type":
                if (!await Until(static () => Screens.Current.Typing != null, Patience))
                    return false;
                // Runes keep a character that takes two UTF-16 units, such as an emoji, together
                // as one code point and one event.
                foreach (Rune letter in what.EnumerateRunes())
                    host.Input.Report(new InputEvent(InputKind.Text, letter.Value));
                await Wait(Touch);
                return true;
            case "reach":
                return await Reach(int.Parse(what, CultureInfo.InvariantCulture));
            case "wait":
                await Wait(Seconds(what));
                return true;
            case "picture":
                Picture = what;
                // Null is the sign that the picture has been saved, so the next command cannot
                // change the scene before that.
                return await Until(() => Picture == null, Patience);
            case "measure":
                // Prints the seconds since the process began, then the working set without the
                // bytes for the card. The shift by 20 divides by 1048576, so 314572800 bytes are
                // printed as 300.
                using (Process self = Process.GetCurrentProcess())
                    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"measured {(DateTime.Now - self.StartTime).TotalSeconds:0.000} {(self.WorkingSet64 - window.Device.BytesForCard) >> 20}"));
                return true;
            case "minimise":
                Raylib_cs.Raylib.MinimizeWindow();
                return await Until(static () => Raylib_cs.Raylib.IsWindowMinimized(), Patience);
            case "load":
                (TimeSpan used, long start) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
                await Until(() => Stopwatch.GetElapsedTime(start).TotalSeconds >= Seconds(what));
                // Processor time of all threads divided by the time that passed: 1.5 s within 3 s
                // prints 50.00, and several busy threads can exceed 100.
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"load {100 * (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start):0.00}"));
                return true;
            case "close":
                host.Quit();
                return true;
            case "kill":
                Process.GetCurrentProcess().Kill();
                return true;
            default:
                return false;
        }
    }

    private async Task<bool> Learn(int room)
    {
        // The cast below relies on this check, which lets only a tutorial battle through.
        if (!await Until(static () => GameController.Instance is TutorialGameController { IsReady: true }, Patience))
            return false;

        TutorialGameController battle = (TutorialGameController)GameController.Instance!;
        TutorialPilot pilot = default;
        // The condition also does the playing: each check moves the pilot one step on from its
        // last state and applies it to the input. Stage counts from 0, so "learn 6" ends at Stage
        // 5. The pilot is then reset to its default before the last Hold.
        bool isThere = await Until(() =>
        {
            pilot = battle.Stage >= room - 1 ? default : pilot.Next(battle);
            pilot.Hold(host.Input);
            return battle.Stage >= room - 1;
        }, 4 * Patience);

        // The next command must not mistake the tutorial's scene for the campaign's.
        return isThere && await Until(() => battle is { IsReady: true } or { IsAlive: false }, Patience);
    }

    private async Task<bool> FreeHome()
    {
        const float quietSeconds = 3;
        const float readingSeconds = 1;
        for (double end = RealTime.Now + 2 * Patience; RealTime.Now < end;)
        {
            // Running out of time is the good result here: the main menu has stayed on top for
            // three seconds without a pop-up.
            if (!await Until(static () => PanelManager.Instance?.Top is not UIMainMenuPanel, quietSeconds))
                return true;

            // Esc goes first wherever it works: Enter might begin something new.
            Panel? top = PanelManager.Instance?.Top;
            // A panel gets one second to give way by itself. If it is still on top and open, it is
            // sent a key, and the loop looks again.
            if (!await Until(() => PanelManager.Instance?.Top != top, readingSeconds) && top is { IsOpen: true })
                await Do("key", top.OverrideBack ? nameof(Key.Enter) : nameof(Key.Escape), null);
        }

        return false;
    }

    /// <summary>Enough for a flat room; bots that find their way over ledges are in tools/Play.</summary>
    private async Task<bool> Reach(int stage)
    {
        Key way = Key.D;
        // Besides the time limit, the loop ends when the battle is gone, and the command then
        // fails.
        for (double end = RealTime.Now + 3 * Patience; GameController.Instance is { } battle && RealTime.Now < end;)
        {
            // CurrentStage counts from 0, so "reach 2" is done when it is 1.
            if (battle is { IsFinished: false } && battle.GetSession()?.CurrentStage == stage - 1)
                return true;

            // The trial that stands in the first room is declined.
            if (PanelManager.Instance?.Top is { IsOpen: true } top and not GameUIPanel)
                top.OnBack();

            ActorBase? hero = battle.GetMainActor();
            // A wall turns the run round: blocked on the left, the hero goes on with D, otherwise
            // with A. Without a wall the direction stays.
            if (hero?.GetBody() is { IsBlockedLeft: true } or { IsBlockedRight: true })
                way = hero.GetBody().IsBlockedLeft ? Key.D : Key.A;
            // The key is pressed anew in each turn of 0.16 s, so a target that appears stops the
            // run at the next turn. A missing hero counts as having no target.
            if (hero?.FindClosestTarget() == null)
                host.Input.Press(way);
            await Wait(2 * Touch);
            host.Input.Release(way);
        }

        return false;
    }

    private async Task<bool> Tap(Vector2 pixel)
    {
        // Down and up are 0.08 s apart, so the finger rests on the widget for a moment. The wait
        // after the release gives the game time to respond before the next command.
        host.Input.Report(new InputEvent(InputKind.PointerDown, 0, pixel));
        await Wait(Touch);
        host.Input.Report(new InputEvent(InputKind.PointerUp, 0, pixel));
        await Wait(Touch);
        return true;
    }

    /// <summary>In window pixels; null while the button cannot be touched.</summary>
    private static Vector2? PlaceOf(string name)
    {
        // Goes through the canvases from the last to the first and takes the first button that
        // fits.
        foreach (Canvas canvas in Screens.Current.Canvases.Reverse())
        {
            foreach (Button button in canvas.FindAllBelow<Button>().Where(button => IsNamed(button, name) && button is { IsSeen: true, IsUsable: true }))
            {
                Vector2 middle = button.ToScreen(button.Area.Centre);
                // A touch at the middle must hit this very button. One that lies under something
                // else is passed over, and the search goes on.
                if (Screens.Current.FindTouched(middle) == button)
                    return Screens.Current.ToWindow(middle);
            }
        }

        return null;
    }

    /// <summary>"Card/Button" names the button inside that card.</summary>
    private static bool IsNamed(Widget widget, string name)
    {
        if (name.Split('/') is not [var outer, var inner])
            return widget.Name == name;

        // The outer name may belong to a holder at any depth, not just the nearest. For
        // "ChestSilver/ButtonKey", the walk goes outwards until it meets ChestSilver or runs out
        // of holders.
        Widget? holder = widget.Outer;
        while (holder != null && holder.Name != outer)
            holder = holder.Outer;
        return widget.Name == inner && holder != null;
    }

    /// <summary>
    /// The invariant culture reads "1.5" with a point, whatever the system's language.
    /// </summary>
    private static float Seconds(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private void Fail(string why)
    {
        // Only the first failure is printed, so a command that fails after a logged error does not
        // hide the cause.
        if (HasFailed)
            return;

        HasFailed = true;
        Console.Error.WriteLine($"Script: {why} Scene {Scenes.ActiveName}, {RealTime.Now:0} s after the start.");
        host.Quit();
    }
}
