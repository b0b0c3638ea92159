/*
 * Runs the command whose name equals the first argument, handing it the workspace and the
 * remaining arguments. The exit code is 0 on success, 1 for broken content and 2 for an unknown
 * command.
 */
namespace Content;

/// <summary>A command of this tool, chosen by the first word of the command line.</summary>
internal sealed record Command(string Name, string Help, Action<Workspace, string[]> Act)
{
    private const int Shown = 20;

    public static int Run(Command[] commands, string[] arguments)
    {
        // Without arguments the name sought is null, so the help is listed.
        Command? command = commands.FirstOrDefault(command => command.Name == arguments.FirstOrDefault());

        if (command is null)
        {
            foreach (Command known in commands)
                Console.WriteLine($"{known.Name,-8} {known.Help}");

            return 2;
        }

        try
        {
            command.Act(Workspace.Find(), arguments[1..]);
            return 0;
        }
        catch (BrokenContentException broken)
        {
            foreach (Problem problem in broken.Problems.Take(Shown))
                Console.Error.WriteLine(problem);

            if (broken.Problems.Count > Shown)
                Console.Error.WriteLine($"and {broken.Problems.Count - Shown} more");

            return 1;
        }
    }
}
