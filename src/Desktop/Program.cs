using Desktop;
using Engine;

if (!GameWindow.CanOpen)
{
    Console.Error.WriteLine("Gatebreakers needs a display to open its window. Start it on a desktop, or under a virtual screen: xvfb-run ./play");
    return 1;
}

using Host host = new(new HostOptions { Seed = null, UtcStart = null, FailsOnError = false, WritesLog = true });
using GameWindow window = new(host, "Gatebreakers");
window.Run();
return 0;
