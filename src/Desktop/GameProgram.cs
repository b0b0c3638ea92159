using Engine;
using Game.App;
using Game.Core;
using Game.Guilds;
using Game.Online;
using Game.UI;

namespace Desktop;

/// <summary>The program from its start to its end, for players and for tools that play it.</summary>
public static class GameProgram
{
    /// <param name="args">The command line options.</param>
    /// <param name="play">Plays in place of a person until the program ends, and returns whether it went well.</param>
    /// <returns>The exit code.</returns>
    public static int Run(string[] args, Func<Host, GameWindow, bool>? play = null)
    {
        if (args.Contains("--help"))
        {
            Notice.Show(StartOptions.HELP);
            return 0;
        }

        StartOptions options;
        try
        {
            options = StartOptions.Parse(args);
        }
        catch (FormatException error)
        {
            Notice.Show($"{error.Message}\n\n{StartOptions.HELP}");
            return 2;
        }

        using FolderLock? folder = FolderLock.Take(options.Folder);
        if (folder == null)
        {
            Notice.Show($"Gatebreakers runs already with the saves in {options.Folder}. Another place for them: --folder PATH");
            return 1;
        }

        try
        {
            return Run(options, play);
        }
        catch (NoWindowException error)
        {
            Notice.Show($"Gatebreakers {error.Message}");
            return 1;
        }
    }

    private static int Run(StartOptions options, Func<Host, GameWindow, bool>? play)
    {
        PageKeeper.ReadAhead("emblem");
        using Host host = new(new HostOptions
        {
            Seed = null,
            UtcStart = null,
            Folder = options.Folder,
            SharedFolder = options.Cloud,
            Language = SystemLanguage.Find(),
            FailsOnError = false,
            IsDeveloper = options.IsDeveloper,
            ConsoleLevel = LogLevel.Warning,
        });

        // Stays open until the process ends, to include messages from the shutdown.
        _ = new LogFile(host.Log, options.Folder);
        using GameWindow window = new(host, "Gatebreakers", options.Size);

        // The player sees the emblem before the rest is built.
        Startup.AddFirstScene();
        SceneLoad first = Scenes.Open(SceneKey.FIRST);
        while (!first.WasShown)
            host.Frame(0);
        window.Frame(picture: options.After == 0 ? options.Screenshot : null);

        // Started after the window, as opening it already uses several cores.
        GameWindow.ReadAhead();
        Startup.ReadAhead();
        host.Add(new GuildSettings { Server = options.Server, Folder = options.Folder });
        Startup.AddGame(host);
        using IDisposable crashReports = host.Get<CrashReporter>().Watch();

        // Otherwise the first garbage collection during a battle would take several frames. The second one also returns what only
        // the loading has needed.
        LoadingScreen.Instance!.Leaving += static () =>
        {
            GC.Collect();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        };

        if (play != null)
            return play(host, window) ? 0 : 1;

        if (options.Screenshot is { } screenshot)
            return TakePicture(host, window, screenshot, options.After) ? 0 : 1;

        window.Run();
        return 0;
    }

    private static bool TakePicture(Host host, GameWindow window, string file, double after)
    {
        while (!host.IsQuitting && RealTime.Now < after)
            window.Frame();

        if (after > 0)
            window.Frame(picture: file);

        host.Quit();
        return File.Exists(file);
    }
}
