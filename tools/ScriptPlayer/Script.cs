/*
 * Runs a list of text commands against the real program. The constructor starts Follow, an
 * asynchronous task that hands one line after another to Do, while Play is the plain loop that
 * produces the frames; a command that waits can go on only because Play keeps the frames coming.
 * The two meet in fields: commands set speed and picture, and the loop reads them at its next
 * turn. A command that cannot be done and a warning in the log both go through Fail, which asks
 * the host to quit, so that the loop ends and Play returns false.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Desktop;
using Engine;
using Game.Battle;
using Game.Data;
using Game.Home;
using Game.Modes;
using Game.UI;
using Play;

namespace ScriptPlayer;

/// <summary>
/// Plays the program as a person would, for checks and pictures: one command a line. Each waits until it can be done, and
/// what cannot be done within a minute ends the program with an error, as does every warning in the log.
/// </summary>
internal sealed class Script : Owner
{
    public const string HELP = """
        ./play --script FILE [OPTION...] plays by itself; the file holds one command a line:

          newcomer            as the first command: a new save meets the tutorial, which scripts otherwise go without
          prepare 5           as the first command: turns a new save into that of a rich player who has just reached that world
          speed 10            from now on only every tenth frame is drawn, and each counts for 0.02 s however long it takes
          learn 6             does by keys what the tutorial's prompts say, until that room begins; 6 is past the last;
                              "learn 6 Mouse" does it with the mouse alone
          home                answers lessons and pop-ups with Enter and Esc, until the home screen stays free;
                              "home Mouse" clicks
          scene MainScene     waits until that scene is played and nothing covers it
          tap ButtonPlay      puts a finger on the button of that name; "ChestSilver/ButtonKey" on the one inside that card
          key Escape          presses a key; "key D 1.5" holds it for so many seconds
          type Ada            writes a word into the field that takes the keyboard
          tour                opens every screen that buttons lead to from the home screen, scrolls its lists, and comes back;
                              "tour sheets" saves pictures of all that in the folder "sheets"
          rare                the same for the screens that follow a battle, a merge or another event that a tour lacks;
                              "rare sheets" saves pictures; ends in the tower hall
          stage 10 1          starts a run at that stage of that world, from the home screen
          fight 11            a bot plays by keys and takes cards until that stage begins, the hero falls or the battle ends;
                              "fight 11 new" names the bot
          reach 2             the same, but it is an error if that stage does not begin
          film run 2          from now on saves a picture every 2 seconds, as run-0001.png and onward; "film" alone stops
          wait 2              lets seconds pass
          days 1              moves the date on
          picture home.png    saves what is seen
          measure             says how long the program runs, in seconds, and how much memory it takes besides pictures, in MB
          minimise            minimises the window; needs a window manager
          load 3              says what share of one core the program uses during so many seconds, in percent
          close               ends the program in good order
          kill                ends it without a word, as a crash does
        """;

    /// <summary>
    /// In seconds. Longer jobs take multiples of it: 120 s for freeing the home screen, 240 s for
    /// the tutorial, and 360 s for each stage of a fight.
    /// </summary>
    private const float Timeout = 60;
    /// <summary>
    /// In seconds: how long a finger stays down, and how long the script pauses after lifting it or
    /// after typing.
    /// </summary>
    private const float Touch = 0.08f;

    private readonly Host host;
    private readonly GameWindow window;
    private readonly Hands hands;
    private ScreenTour? tour;
    /// <summary>
    /// The name of the film being taken, or null. The loop in Film runs only while this is still
    /// its own name, so a new name or null ends it.
    /// </summary>
    private string? film;
    /// <summary>
    /// The file for the next drawn frame. There is one place only: Play empties it once the frame
    /// is done, and that is the sign TakePicture waits for.
    /// </summary>
    private string? picture;
    private int speed = 1;
    private bool hasFailed;

    public Script(Host host, GameWindow window, string[] lines)
    {
        (this.host, this.window, hands) = (host, window, new Hands(host));
        // Has to come before the commands start, as "newcomer" turns the switch on again.
        host.Get<TutorialSwitch>().IsOn = false;
        // Listens before the first command is followed, so that a warning caused by that command
        // counts too.
        host.Log.Written += line =>
        {
            if (line.Level >= LogLevel.Warning)
                Fail($"A warning or error was logged: {line.Text}");
        };
        Run(Follow(lines));
    }

    public override TimeKind Time => TimeKind.Real;

    /// <summary>Runs the program until it ends; false if something went wrong.</summary>
    public bool Play()
    {
        while (!host.IsQuitting)
        {
            // At speed 10 this runs nine frames without drawing, and the window then draws the
            // tenth. At speed 1 or below it runs none.
            for (int undrawn = 1; undrawn < speed && !host.IsQuitting; undrawn++)
                host.Frame();

            // Kept aside because a command may ask for a picture while the frame is under way.
            // Such a wish is not cleared below if this frame had no file, and the next frame
            // serves it.
            string? file = picture;
            window.Frame(speed > 1 ? TimeKeeper.Step : null, file);
            if (file != null)
                picture = null;
        }

        return !hasFailed;
    }

    private async Task Follow(string[] lines)
    {
        // Trimming comes first, so an indented # line is a remark as well.
        foreach (string line in lines.Select(line => line.Trim()).Where(line => line != "" && !line.StartsWith('#')))
        {
            Console.WriteLine($"> {line}");
            // "fight 11 new" becomes Do("fight", "11", "new"). A missing second word is passed as
            // "", a missing third as null, and words after the third are ignored, so "type Ada B"
            // writes only "Ada".
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!await Do(words[0], words.ElementAtOrDefault(1) ?? "", words.ElementAtOrDefault(2)))
            {
                Fail($"\"{line}\" cannot be done.");
                return;
            }
        }

        // Reached only when each command succeeded; without it Play would go on drawing frames
        // after the last line.
        host.Quit();
    }

    /// <summary>
    /// True once the command is done. An unknown command, a guard after "when" that does not hold,
    /// and a wait that runs out all give false, which ends the script. A malformed number throws
    /// instead.
    /// </summary>
    private async Task<bool> Do(string command, string what, string? more)
    {
        switch (command)
        {
            case "newcomer":
                host.Get<TutorialSwitch>().IsOn = true;
                return true;
            // Scripts count worlds from 1 and the data counts from 0: "prepare 5" looks up and
            // applies dungeon 4.
            case "prepare" when DataManager.Base.Dungeon.Has(Number(what) - 1):
                RichSave.Apply(host, Number(what) - 1);
                return true;
            case "speed":
                speed = Number(what);
                return true;
            case "learn":
                return await Learn(Number(what), Device(more));
            case "home":
                return await FreeHome(Device(what));
            case "scene":
                // A loading screen that was never created counts as not shown.
                return await Until(() => Scenes.ActiveName == what && LoadingScreen.Instance is not { IsShown: true }, Timeout);
            case "tap":
                // Until only tells that the button turned up, so it is looked up once more for the
                // tap itself.
                return await Until(() => Hands.FindButton(what) != null, Timeout) && await Tap(Hands.FindButton(what)!);
            case "key" when Enum.TryParse(what, out Key key):
                hands.Hold(key, isDown: true);
                await Wait(Seconds(more ?? "0.08"));
                hands.Hold(key, isDown: false);
                return true;
            case "type":
                if (!await Until(static () => Screens.Current.Typing != null, Timeout))
                    return false;
                hands.Type(what);
                await Wait(Touch);
                return true;
            case "tour":
                return await Tour(what);
            case "rare":
                return await Rare(what);
            case "stage":
                // "stage 10 1" calls OpenStage(10, 0): the stage goes through as written, the
                // world is counted from 0. Without a second number it is the first world.
                HeadlessGame.OpenStage(Number(what), Number(more ?? "1") - 1);
                return await Until(static () => HeadlessGame.Battle != null, Timeout);
            // Without a name the careful bot plays; a name that yields no profile falls through to
            // the default case and is an error. "fight" is content with any end that comes in
            // time, while "reach" also asks whether the stage has begun.
            case "fight" or "reach" when BotProfile.Named(more ?? BotProfile.Careful.Name) is { } player:
                return await Fight(Number(what), player) && (command == "fight" || HasBegun(Number(what)));
            case "film":
                film = what == "" ? null : what;
                // Not awaited: the film goes on beside the commands that follow.
                if (film != null)
                    Run(Film(film, Seconds(more ?? "1")));
                return true;
            case "wait":
                await Wait(Seconds(what));
                return true;
            case "days":
                UtcClock.Set(UtcClock.Now.AddDays(Number(what)));
                return true;
            case "picture":
                return await TakePicture(what);
            case "measure":
                // Prints the seconds since the process started, then its working set less the
                // bytes held for the graphics card. The shift by 20 turns bytes into units of
                // 1,048,576, so 209,715,200 bytes print as 200.
                using (Process self = Process.GetCurrentProcess())
                    Console.WriteLine(string.Create(
                        CultureInfo.InvariantCulture,
                        $"measured {(DateTime.Now - self.StartTime).TotalSeconds:0.000} {(self.WorkingSet64 - window.Device.BytesForCard) >> 20}"));
                return true;
            case "minimise":
                window.Minimise();
                return await Until(() => window.IsMinimised, Timeout);
            case "load":
                (TimeSpan used, long start) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
                // Only lets the time pass, while Play goes on making frames; their processor time
                // is what gets measured.
                await Until(() => Stopwatch.GetElapsedTime(start).TotalSeconds >= Seconds(what));
                // 1.5 s of processor time within 3 s prints 50.00. Work on several cores adds up,
                // so the figure can exceed 100.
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

    private async Task<bool> Learn(int room, EDevice device)
    {
        // Nothing can be learnt before the tutorial's controller exists and is ready; if that
        // takes more than a minute, the command fails.
        if (!await Until(static () => GameController.Instance is TutorialGameController { IsReady: true }, Timeout))
            return false;

        TutorialGameController battle = (TutorialGameController)GameController.Instance!;
        TutorialPilot pilot = default;
        Controls controls = new(device);
        bool isThere = await Until(() =>
        {
            // Rooms count from 1 and stages from 0, so "learn 6" ends at stage 5. At that point
            // the default pilot is handed to the controls in place of the last instruction, so
            // that this is not carried on into the next command.
            pilot = battle.Stage >= room - 1 ? default : pilot.Next(battle);
            controls.Hold(pilot, hands);
            return battle.Stage >= room - 1;
        }, 4 * Timeout);

        // The next command must not mistake the scene of the tutorial for the campaign.
        return isThere && await Until(() => battle is { IsReady: true } or { IsAlive: false }, Timeout);
    }

    /// <summary>
    /// The home screen counts as free once the main menu has stayed on top for three seconds on
    /// end. Until then each panel above it is answered in turn, for two minutes at most.
    /// </summary>
    private async Task<bool> FreeHome(EDevice device)
    {
        const float quietSeconds = 3;
        const float readingSeconds = 1;
        for (double end = RealTime.Now + 2 * Timeout; RealTime.Now < end;)
        {
            // The wait is for a disturbance, so running out of time is the good result here.
            if (!await Until(static () => PanelManager.Instance?.Top is not UIMainMenuPanel, quietSeconds))
                return true;

            Panel? top = PanelManager.Instance?.Top;
            // A panel gets a second to go away by itself. It is answered only if it is still on
            // top and open, so that the press does not land on whatever came after it.
            if (!await Until(() => PanelManager.Instance?.Top != top, readingSeconds) && top is { IsOpen: true })
                await Answer(top, device);
        }

        return false;
    }

    /// <summary>Closes a panel if possible, as its default button might start something new.</summary>
    private Task<bool> Answer(Panel top, EDevice device)
    {
        // A panel that overrides "back" gets Enter, any other gets Escape. Going through Do keeps
        // the key down for the usual 0.08 s.
        if (device == EDevice.Keys)
            return Do("key", top.OverrideBack ? nameof(Key.Enter) : nameof(Key.Escape), null);

        Button[] free = [.. Hands.FreeButtons()];
        Button? closing = top.OverrideBack ? null : free.LastOrDefault(static button => button is UICloseButton || button.Name == "ButtonBack");
        // The order of choice is a close or back button, then the default button, then the last
        // free one. The first is left out for panels that override "back". With no free button the
        // answer is false, and FreeHome simply tries again.
        return (closing ?? free.LastOrDefault(static button => button.IsDefault) ?? free.LastOrDefault()) is { } chosen ? Tap(chosen) : Task.FromResult(false);
    }

    /// <returns>False if a stage takes too long.</returns>
    private async Task<bool> Fight(int stage, BotProfile player)
    {
        // The seed is fixed, so that each run of a script starts the bot alike.
        Bot bot = new(player, seed: 1);
        bool isInTime = true;
        // The wait ends whenever the stage changes and then starts anew. The limit of six minutes
        // therefore holds for each stage and not for the whole fight.
        while (isInTime && !IsOver())
        {
            int? current = HeadlessGame.Battle?.Stage;
            isInTime = await Until(() =>
            {
                if (IsOver() || HeadlessGame.Battle?.Stage != current)
                    return true;

                bot.Act(hands);
                return false;
            }, 6 * Timeout);
        }

        // Lets go of what the bot's last move may have left pressed, also when time ran out;
        // otherwise it would reach into the next command.
        hands.LetGo();
        return isInTime;

        bool IsOver() => HasBegun(stage) || PanelManager.Instance?.Top is UIRevivePanel or UIBaseEndGamePanel or UITowerHallEndGamePanel;
    }

    private async Task<bool> Tour(string folder)
    {
        ScreenCheck check = CheckWithPictures(folder);
        // Kept in a field so that Fail can tell which button the tour pressed last.
        tour = new ScreenTour(hands, check);
        // A problem that stopped the tour comes first; only a tour that got through reports what
        // the checks collected.
        string? problem = await tour.Explore() ?? (check.Problems == "" ? null : check.Problems);
        Console.WriteLine(problem ?? $"{tour.Visited.Count} screens: {string.Join(", ", tour.Visited.Select(static screen => screen.Name))}");
        return problem == null;
    }

    private async Task<bool> Rare(string folder)
    {
        ScreenCheck check = CheckWithPictures(folder);
        await new RareScreens(check).ShowAll();
        Console.WriteLine(check.Problems);
        return check.Problems == "";
    }

    private ScreenCheck CheckWithPictures(string folder)
    {
        // Shared by all pictures of one check, giving 001-, 002- and so on in the order they are
        // taken. Each tour starts again at 1.
        int pictures = 0;
        return folder == ""
            ? new ScreenCheck(host)
            : new ScreenCheck(host) { TakePicture = name => TakePicture(Path.Combine(folder, $"{++pictures:000}-{name}.png")) };
    }

    private async Task<bool> TakePicture(string file)
    {
        // Only leaves the wish; the frame drawn by Play writes the file. Waiting for null keeps
        // the next command from changing the view too early.
        picture = file;
        return await Until(() => picture == null, Timeout);
    }

    /// <summary>
    /// "11" asks for stage index 10 or later, so a stage that was passed between two looks still
    /// counts. A finished battle does not.
    /// </summary>
    private static bool HasBegun(int stage) => HeadlessGame.Battle is { IsFinished: false } battle && battle.Stage >= stage - 1;

    private async Task Film(string name, float seconds)
    {
        for (int frame = 1; film == name; frame++)
        {
            // A picture that is already waiting keeps its place, and the film leaves out that
            // number: if home.png waits at frame 3, run-0004.png follows run-0002.png.
            picture ??= $"{name}-{frame:0000}.png";
            await Wait(seconds);
        }
    }

    private async Task<bool> Tap(Button button)
    {
        // Taken once, so that the finger lifts where it came down even if the button moves
        // meanwhile.
        Vector2 place = Hands.PlaceOf(button);
        hands.Touch(place, isDown: true);
        await Wait(Touch);
        hands.Touch(place, isDown: false);
        await Wait(Touch);
        return true;
    }

    /// <summary>
    /// No name means keys; a name that EDevice lacks throws.
    /// </summary>
    private static EDevice Device(string? name) => string.IsNullOrEmpty(name) ? EDevice.Keys : Enum.Parse<EDevice>(name);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static float Seconds(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private void Fail(string why)
    {
        // Frames may still run after the first failure and log more warnings. Only the first
        // reason is printed, as later ones may merely follow from it.
        if (hasFailed)
            return;

        hasFailed = true;
        Console.Error.WriteLine($"Script: {why} Scene {Scenes.ActiveName}, {PanelManager.Instance?.Top?.Name}, {RealTime.Now:0} s after the start. {tour?.LastPress}");
        host.Quit();
    }
}
