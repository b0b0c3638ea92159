/*
 * Turns the command line into an immutable record, or into null if any part of it is not
 * understood. Parse reads the address first and then pairs of name and value, replacing the record
 * with a changed copy for each pair. Options that are not given keep the defaults of the
 * properties.
 */
using System.Globalization;
using Game.Core;

namespace Viewer;

/// <summary>What the viewer was asked for.</summary>
internal sealed record Options(string Address)
{
    public const string HELP = """
        Shows one thing of the game alone.

          dotnet run -c Release --project tools/Viewer -- ADDRESS [--frames N] [--save FILE.png] [--every K] [--size 1920x1080] [--input FILE]

        --save writes the picture after N fixed steps (50 a second; 30 unless given) and ends.
        --every K also writes each K-th step before, as FILE.0010.png and so on.
        --input plays fingers and keys, a line each: frame, kind, code, x, y ("20 PointerDown 0 640 360").
        Without --save a window stays open: Space holds the time, Right goes one step on, R begins anew.

        Addresses; with /de behind them in German:
        """;

    private const string German = $"/{Languages.German}";

    public bool IsGerman { get; private init; }
    public int Frames { get; private init; } = 30;
    /// <summary>
    /// Null if no picture was asked for, in which case the help promises a window that stays open.
    /// </summary>
    public string? Save { get; private init; }
    public string? Input { get; private init; }
    /// <summary>
    /// Stays 0 if not given.
    /// </summary>
    public int Every { get; private init; }
    public int Width { get; private init; } = 1280;
    public int Height { get; private init; } = 720;

    public static Options? Parse(string[] args)
    {
        // One address plus pairs makes an odd count, so an even one means that a value is missing:
        // "Battle/7 --frames" has two words and is refused.
        if (args.Length == 0 || args[0].StartsWith('-') || args.Length % 2 == 0)
            return null;

        // The language ending is cut off, so that the rest of the program sees the plain address:
        // "Sprite/hero/de" becomes "Sprite/hero" with IsGerman set.
        bool isGerman = args[0].EndsWith(German);
        Options options = new(isGerman ? args[0][..^German.Length] : args[0]) { IsGerman = isGerman };

        // Steps over name and value together; if a name comes twice, the later value wins.
        for (int i = 1; i < args.Length; i += 2)
        {
            string value = args[i + 1];

            switch (args[i])
            {
                // The parsing is part of the case, so "--frames ten" does not match here, falls to
                // the default and gives null, just like an unknown name.
                case "--frames" when int.TryParse(value, CultureInfo.InvariantCulture, out int frames):
                    options = options with { Frames = frames };
                    break;
                case "--every" when int.TryParse(value, CultureInfo.InvariantCulture, out int every):
                    options = options with { Every = every };
                    break;
                case "--save":
                    options = options with { Save = value };
                    break;
                case "--input":
                    options = options with { Input = value };
                    break;
                // Needs exactly two whole numbers around a small "x"; "1920" or "1920x1080x2"
                // falls to the default.
                case "--size" when value.Split('x') is [var width, var height]
                    && int.TryParse(width, CultureInfo.InvariantCulture, out int across)
                    && int.TryParse(height, CultureInfo.InvariantCulture, out int down):
                    options = options with { Width = across, Height = down };
                    break;
                default:
                    return null;
            }
        }

        return options;
    }
}
