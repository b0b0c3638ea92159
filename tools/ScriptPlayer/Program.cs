/*
 * Cuts "--script FILE" out of the command line, passes the other arguments on to the game and lets
 * Script drive it.
 */
using Desktop;
using ScriptPlayer;

int option = Array.IndexOf(args, "--script");

if (option < 0 || !File.Exists(args.ElementAtOrDefault(option + 1)))
{
    Console.Error.WriteLine(Script.HELP);
    return 2;
}

string[] lines = File.ReadAllLines(args[option + 1]);
return GameProgram.Run([.. args[..option], .. args[(option + 2)..]], (host, window) => new Script(host, window, lines).Play());
