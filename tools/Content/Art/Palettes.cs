using System.Globalization;
using System.Text.RegularExpressions;

namespace Content.Art;

/// <summary>
/// Drawings in other colours, as "colours.txt" asks for them: each world's scenery from the first one's, and single
/// copies. A drawing of its own takes the place of a recoloured one as soon as its file exists.
/// </summary>
internal sealed partial class Palettes
{
    private const string FirstWorld = "world1";

    private readonly string file;
    private readonly Dictionary<string, string[]> worlds = [];
    private readonly List<(string Colour, string From, string To, float Share)> mixes = [];
    private readonly List<(string Name, string Source, Dictionary<string, string> Colours)> copies = [];
    private string[] tones = [];

    private Palettes(string file) => this.file = file;

    public static Palettes Read(string file)
    {
        var palettes = new Palettes(file);
        int number = 0;

        foreach (string line in File.Exists(file) ? File.ReadLines(file) : [])
        {
            number++;
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

            if (words.Length > 0 && words[0][0] != '#' && !palettes.Add(words))
                throw new BrokenContentException([new(file, number, 1, $"\"{line.Trim()}\" is no line of colours")]);
        }

        return palettes;
    }

    public IReadOnlyList<Drawing> Recolour(IReadOnlyList<Drawing> drawings)
    {
        var all = drawings.ToDictionary(drawing => drawing.Name);

        foreach ((string world, _) in worlds.Where(world => world.Key != FirstWorld))
        {
            Dictionary<string, string> colours = ColoursOf(world);

            foreach (Drawing drawing in drawings.Where(drawing => drawing.Name.StartsWith(FirstWorld + "-")))
            {
                string name = drawing.Name.Replace(FirstWorld, world);
                string group = drawing.Group == FirstWorld ? world : drawing.Group;
                // References to drawings of the first world become references to those of this world.
                string text = Exchange(drawing.Text, colours).Replace(FirstWorld + "-", world + "-");
                all.TryAdd(name, drawing with { Name = name, Group = group, Text = text });
            }
        }

        foreach ((string name, string source, Dictionary<string, string> colours) in copies)
        {
            if (!all.TryGetValue(source, out Drawing? drawing))
                throw new BrokenContentException([new(file, 1, 1, $"there is no drawing \"{source}\" to make \"{name}\" from")]);

            all.TryAdd(name, drawing with { Name = name, Text = Exchange(drawing.Text, colours) });
        }

        return [.. all.Values];
    }

    private bool Add(string[] words)
    {
        switch (words[0])
        {
            case "tones":
                tones = words[1..];
                return true;

            case "mix" when words.Length == 5 && float.TryParse(words[4], CultureInfo.InvariantCulture, out float share):
                mixes.Add((words[1], words[2], words[3], share));
                return tones.Contains(words[2]) && (tones.Contains(words[3]) || IsColour(words[3]));

            case "copy" when words.Length > 3:
                copies.Add((words[1], words[2], words[3..].Select(pair => pair.Split('>')).ToDictionary(pair => pair[0], pair => pair[^1])));
                return copies[^1].Colours.All(pair => IsColour(pair.Key) && IsColour(pair.Value));

            default:
                worlds[words[0]] = words[1..];
                return words.Length == tones.Length + 1 && words[1..].All(IsColour);
        }
    }

    private Dictionary<string, string> ColoursOf(string world)
    {
        var colours = worlds[FirstWorld].Zip(worlds[world]).ToDictionary();

        foreach ((string colour, string from, string to, float share) in mixes)
            colours[colour] = Mix(Tone(world, from), IsColour(to) ? to : Tone(world, to), share);

        return colours;
    }

    private string Tone(string world, string name) => worlds[world][Array.IndexOf(tones, name)];

    private static string Mix(string from, string to, float share)
    {
        static int Channel(string colour, int i) => int.Parse(colour.AsSpan(i * 2, 2), NumberStyles.HexNumber);

        return string.Concat(Enumerable.Range(0, 3).Select(i =>
            ((int)MathF.Round(Channel(from, i) + (Channel(to, i) - Channel(from, i)) * share)).ToString("X2")));
    }

    private static string Exchange(string text, Dictionary<string, string> colours) =>
        InUse().Replace(text, match => "#" + colours.GetValueOrDefault(match.Groups[1].Value.ToUpperInvariant(), match.Groups[1].Value));

    private static bool IsColour(string text) => Colour().IsMatch(text);

    [GeneratedRegex("^[0-9A-F]{6}$")]
    private static partial Regex Colour();

    [GeneratedRegex("(?<=[\"'])#([0-9A-Fa-f]{6})(?=[\"'])")]
    private static partial Regex InUse();
}
