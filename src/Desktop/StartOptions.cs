/*
 * Turns the command line into a record of settings. Parse takes out --developer, then reads the
 * rest as pairs of a name and a value, and each pair replaces the record by a copy with one
 * property changed. If an option is repeated, the last one counts. What no case accepts ends in a
 * FormatException, for which ValueOf supplies the wording.
 */
using System.Globalization;
using System.Numerics;
using GuildProtocol;

namespace Desktop;

/// <summary>The command line options. Players only need them to join a guild server.</summary>
internal sealed record StartOptions
{
    public const string HELP = """
        Gatebreakers [--developer] [--size 1920x1080] [--folder PATH] [--cloud PATH] [--server ADDRESS] [--screenshot FILE.png [--after SECONDS]]

          --developer   F1 opens the cheats, F2 the console; saves lie in a folder of their own unless --folder is given
          --size        of the window at the start
          --folder      where saves are kept
          --cloud       the folder that stands in for the cloud; two games may share it ("cloud" in the folder of the saves unless given)
          --server      the address that a guild server has printed; without it, guilds live on this computer
          --screenshot  writes a picture after so many seconds (1 unless given) and ends
        """;

    private const string Developer = "--developer";

    public Vector2? Size { get; private init; }
    public string? Cloud { get; private init; }
    public GuildAddress? Server { get; private init; }
    public string? Screenshot { get; private init; }
    public double After { get; private init; } = 1;

    public bool IsDeveloper { get; private init; }

    public string Folder
    {
        // The default is worked out on reading, so it follows IsDeveloper. Only the system's
        // folder for application data is created here if missing, not the game's folder in it.
        get => field ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
            IsDeveloper ? "Gatebreakers-developer" : "Gatebreakers");
        private init;
    }

    /// <exception cref="FormatException">An option is unknown or has no proper value.</exception>
    public static StartOptions Parse(string[] args)
    {
        // This option has no value and would upset the pairs, so it is removed first, wherever it
        // stands.
        StartOptions options = new() { IsDeveloper = args.Contains(Developer) };
        args = [.. args.Where(static word => word != Developer)];

        // A missing value becomes "", which no case accepts. "--size --folder saves" therefore
        // throws at --size, before the step of two could take a name for a value.
        for (int i = 0; i < args.Length; i += 2)
        {
            // Another option in its place means that the value is missing.
            string value = args.ElementAtOrDefault(i + 1) is { } next && !next.StartsWith("--", StringComparison.Ordinal) ? next : "";

            switch (args[i])
            {
                // The text must split at a small x into exactly two whole numbers: "1920" and
                // "1920x1080x2" both fall to the default case.
                case "--size" when value.Split('x') is [var across, var down] && int.TryParse(across, out int width) && int.TryParse(down, out int height):
                    options = options with { Size = new Vector2(width, height) };
                    break;
                case "--folder" when value != "":
                    options = options with { Folder = value };
                    break;
                case "--cloud" when value != "":
                    options = options with { Cloud = value };
                    break;
                case "--server" when value != "":
                    options = options with { Server = GuildAddress.Parse(value) };
                    break;
                case "--screenshot" when value != "":
                    options = options with { Screenshot = value };
                    break;
                // Reads "2.5" with a point in every system language.
                case "--after" when double.TryParse(value, CultureInfo.InvariantCulture, out double seconds):
                    options = options with { After = seconds };
                    break;
                default:
                    // A known option gets here because of its value, so "--after soon" reports
                    // "--after needs a number of seconds." Only for unknown names does ValueOf
                    // return null.
                    throw new FormatException(ValueOf(args[i]) is { } needed ? $"{args[i]} needs {needed}." : $"There is no option \"{args[i]}\".");
            }
        }

        return options;
    }

    /// <summary>
    /// Each option with a value needs an entry here, or Parse would deny that the option exists
    /// when its value is wrong.
    /// </summary>
    private static string? ValueOf(string option) => option switch
    {
        "--size" => "a width and a height, such as 1920x1080",
        "--folder" or "--cloud" => "a path",
        "--server" => "the address that the guild server has printed",
        "--screenshot" => "the name of a file",
        "--after" => "a number of seconds",
        _ => null,
    };
}
