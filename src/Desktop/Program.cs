using Desktop;
using Engine;
using Game.App;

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

using Host host = Startup.Start(new HostOptions
{
    Seed = null,
    UtcStart = null,
    Folder = options.Folder,
    FailsOnError = false,
    WritesLog = true,
});
using GameWindow window = new(host, "Gatebreakers", options.Width, options.Height);
TestRoom.Register(host);
Scenes.Open(TestRoom.NAME);

if (options.Screenshot is not { } file)
{
    window.Run();
    return 0;
}

while (!host.IsQuitting && RealTime.Now < options.After)
    window.Frame();

window.Frame(picture: file);
host.Quit();
return File.Exists(file) ? 0 : 1;
