using Desktop;
using Engine;
using Game.App;

if (!GameWindow.CanOpen)
{
    Console.Error.WriteLine("Gatebreakers needs a display to open its window. Start it on a desktop, or under a virtual screen: xvfb-run ./play");
    return 1;
}

using Host host = Startup.Start(new HostOptions { Seed = null, UtcStart = null, FailsOnError = false, WritesLog = true });
using GameWindow window = new(host, "Gatebreakers");
TestRoom.Register(host);
Scenes.Open(TestRoom.NAME);
window.Run();
return 0;
