/*
 * Builds and packs the game for the named systems, in the order of PlayerSystem.All, and stops
 * with 1 at the first that fails.
 */
using Package;

string[] names = [.. args.Where(static word => word != PlayerFolder.SCRIPTS)];
PlayerSystem[] systems = [.. PlayerSystem.All.Where(system => names.Contains(system.Name))];

// The counts differ for an unknown name and for a repeated one: "linux linux" gives two names but
// one system.
if (systems.Length == 0 || systems.Length != names.Length)
{
    Console.Error.WriteLine($"""
        Makes a folder for players, and an archive of it, that starts without an SDK, in out/package.

          ./package SYSTEM... [{PlayerFolder.SCRIPTS}]

          SYSTEM          one of {string.Join(", ", PlayerSystem.All.Select(static system => system.Name))}
          {PlayerFolder.SCRIPTS}  makes the program that plays scripts instead, to try it on that system
        """);
    return 2;
}

foreach (PlayerSystem system in systems)
{
    // There are fewer names than arguments only if the scripts option was given.
    PlayerFolder folder = new(system, hasScripts: names.Length < args.Length);

    if (!folder.Build())
        return 1;

    Console.WriteLine($"{folder.Path}\n{folder.Pack()}");
}

return 0;
