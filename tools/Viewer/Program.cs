/*
 * Starts the host, registers the range's templates and plays the stage for the parsed options,
 * with exit code 0 for success and 1 for failure.
 */
using System.Numerics;
using Desktop;
using Engine;
using Game.App;
using Viewer;

if (Options.Parse(args) is not { } options)
{
    Console.WriteLine(Options.HELP);

    foreach (Page page in Page.All)
        Console.WriteLine($"  {page.Address,-22} {page.Shows}");

    // A call without arguments just gets the help, which counts as success.
    return args.Length == 0 ? 0 : 1;
}

using Host host = Startup.Start(new HostOptions { FailsOnError = false, ConsoleLevel = LogLevel.Info });
RangeController.Register(host.Templates);
try
{
    using GameWindow window = new(host, $"Viewer: {options.Address}", new Vector2(options.Width, options.Height), isSilent: options.Save != null);
    using Stage stage = new(host, window, options);
    return stage.Play() ? 0 : 1;
}
catch (NoWindowException error)
{
    Console.Error.WriteLine($"The viewer {error.Message}");
    return 1;
}
