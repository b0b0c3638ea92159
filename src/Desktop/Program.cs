using Desktop;
using Engine;
using Game.App;
using Game.Core;
using Game.Guilds;
using Game.Online;
using Game.UI;

if (StartOptions.Parse(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.HELP);
    return 2;
}

if (!GameWindow.CanOpen)
{
    Console.Error.WriteLine("Gatebreakers needs a display to open its window. Start it on a desktop, or under a virtual screen: xvfb-run ./play");
    return 1;
}

using FolderLock? folder = FolderLock.Take(options.Folder);
if (folder == null)
{
    Console.Error.WriteLine($"Gatebreakers runs already with the saves in {options.Folder}. Another place for them: --folder PATH");
    return 1;
}

PageKeeper.ReadAhead("emblem");
using Host host = new(new HostOptions
{
    Seed = null,
    UtcStart = null,
    Folder = options.Folder,
    SharedFolder = options.Cloud,
    FailsOnError = false,
    IsDeveloper = options.IsDeveloper,
    ConsoleLevel = LogLevel.Warning,
});

// Stays open until the process ends, to include messages from the shutdown.
_ = new LogFile(host.Log, options.Folder);
using GameWindow window = new(host, "Gatebreakers", options.Width, options.Height);

// The player sees the emblem before the rest is built.
Startup.AddFirstScene();
SceneLoad first = Scenes.Open(SceneKey.FIRST);
while (!first.IsActive)
    host.Frame(0);
window.Frame(picture: options.After == 0 ? options.Screenshot : null);

// Started after the window, as opening it already uses several cores.
GameWindow.ReadAhead();
Startup.ReadAhead();
host.Add(new GuildSettings { Server = options.Server, Folder = options.Folder });
Startup.AddGame(host);
using IDisposable crashReports = host.Get<CrashReporter>().Watch();

// Otherwise the first garbage collection during a battle would take several frames.
LoadingScreen.Instance!.Leaving += static () =>
{
    GC.Collect();
    GC.Collect();
};

if (options.Script is { } file)
    return new Script(host, window, file).Play() ? 0 : 1;

if (options.Screenshot is not { } screenshot)
{
    window.Run();
    return 0;
}

while (!host.IsQuitting && RealTime.Now < options.After)
    window.Frame();

if (options.After > 0)
    window.Frame(picture: screenshot);
host.Quit();
return File.Exists(screenshot) ? 0 : 1;
