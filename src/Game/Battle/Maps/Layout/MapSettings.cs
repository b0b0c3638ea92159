/*
 * Each setting line of a map changes one of the properties here, which MapReader takes over once
 * all lines are read. Read splits a line at its first colon and chooses by key; a landscape key
 * feeds the lines of a shared file through Read again. Order matters: props, materials and scenery
 * are looked up in the world known at that moment, so the world line must come before them.
 */
using System.Globalization;
using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Reads the "key: value" lines of a map file. A bad line throws a <see cref="FormatException"/>.</summary>
internal sealed class MapSettings
{
    /// <summary>
    /// Searched in this order; the first drawing that holds the name wins.
    /// </summary>
    private static readonly string[] PropDrawings = ["plants", "props", "furniture", "tiles", "extras"];

    public ERoomType RoomType { get; private set; }

    public int World { get; private set; } = 1;

    /// <summary>
    /// Null until an origin line is read; MapReader then takes half the width of the drawing.
    /// </summary>
    public float? Middle { get; private set; }

    public MapLook Look { get; private set; } = new();

    public Dictionary<char, (Sprite Sprite, float Scale)> PropLetters { get; } = [];

    /// <summary>
    /// The digits stand for the spawn points with the values 0 to 9, and B for the one with value
    /// 10. Letters lines can add small letters.
    /// </summary>
    public Dictionary<char, ESpawnPoint> PointLetters { get; } =
        "0123456789B".Select((letter, index) => (letter, (ESpawnPoint)index)).ToDictionary();

    public Dictionary<char, string> CueLetters { get; } = [];

    /// <summary>
    /// Expects a trimmed line. Blank lines count as comments, so they never become rows of the
    /// drawing.
    /// </summary>
    public static bool IsComment(string line) => line.Length == 0 || line.StartsWith("//");

    public void Read(string line)
    {
        string[] parts = line.Split(':', 2, StringSplitOptions.TrimEntries);
        (string key, string value) = (parts[0], parts[^1]);
        // Commas separate the items and spaces the words of each: "a fern, b reeds 2" gives [a,
        // fern] and [b, reeds, 2].
        string[][] items = [.. value.Split(',').Select(item => item.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

        switch (key)
        {
            case "type":
                RoomType = Member<ERoomType>(value);
                break;
            case "world":
                World = (int)Number(value);
                break;
            case "origin":
                Middle = Number(value);
                break;
            case "ground":
                Look = Look with { Ground = Material(value) };
                break;
            case "block":
                Look = Look with { Block = Material(value) };
                break;
            case "sky":
                Look = Look with { Sky = Skies.Find(value) ?? throw new FormatException($"there is no sky \"{value}\"") };
                break;
            case "weather":
                // A second weather line replaces the first, whereas scenery lines add up. The
                // spaces after the commas do no harm, since parsing an enum ignores them.
                Look = Look with { Weather = [.. value.Split(',').Select(Member<EWeather>)] };
                break;
            case "letters":
                Array.ForEach(items, AddLetter);
                break;
            case "landscape":
                Include(value);
                break;
            default:
                // Any other key must be the name of a depth, in upper or lower case, so a misspelt
                // key is reported as unknown here.
                EDepth depth = Member<EDepth>(key);
                Look = Look with { Scenery = [.. Look.Scenery, .. items.Select(words => Scenery(depth, words))] };
                break;
        }
    }

    /// <summary>
    /// An error in a landscape leaves through the map's own line: it is reported there, the lines
    /// before it stay in effect and those after it are not read.
    /// </summary>
    private void Include(string name)
    {
        string text = MapFiles.Landscape(name) ?? throw new FormatException($"there is no landscape \"{name}\"");
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries).Where(line => !IsComment(line)))
            Read(line);
    }

    /// <summary>
    /// Small letters are required because tiles, room objects, start and portal use capitals and
    /// signs. A letter that is declared again takes its new meaning within the same kind.
    /// </summary>
    private void AddLetter(string[] words)
    {
        if (words is not [[>= 'a' and <= 'z' and var letter], var name, .. { Length: <= 1 } scale])
            throw new FormatException($"\"{string.Join(' ', words)}\" should be a small letter, a name and an optional scale");

        // The name decides the kind: "Tut" begins a cue, any other capital P a spawn point, and
        // the rest are props. A scale is read for props alone and is 1 if left out.
        if (name.StartsWith("Tut"))
            CueLetters[letter] = name;
        else if (name.StartsWith('P'))
            PointLetters[letter] = Member<ESpawnPoint>(name);
        else
            PropLetters[letter] = (Prop(name), scale is [var number] ? Number(number) : 1);
    }

    private Sprite Prop(string name) =>
        PropDrawings.Select(drawing => Sprites.Index.Find($"world{World}-{drawing}/{name}")).FirstOrDefault(sprite => sprite != null)
        ?? throw new FormatException($"there is no prop \"{name}\"");

    /// <summary>
    /// A material is either one picture or a left and a right half, so either will do. The name is
    /// returned without its world, which TerrainPainter puts in front again.
    /// </summary>
    private string Material(string name) =>
        Sprites.Has($"world{World}-ground/{name}") || Sprites.Has($"world{World}-ground/{name}.left")
            ? name
            : throw new FormatException($"there is no material \"{name}\"");

    private SceneryItem Scenery(EDepth depth, string[] words)
    {
        if (words is not [var name, var x, var y, .. { Length: <= 2 } rest])
            throw new FormatException($"\"{string.Join(' ', words)}\" should be a name, x, y, and optionally scale and angle");

        // A star in front of x makes the item repeat, and a star alone means x 0. The words "name
        // *4 1.5 2" give position (4, 1.5), repeated, at scale 2 and angle 0.
        bool repeats = x.StartsWith('*');
        return new SceneryItem(depth, SceneryArt.Find(name, World) ?? throw new FormatException($"there is no scenery \"{name}\""))
        {
            Position = new Vector2(x == "*" ? 0 : Number(x.TrimStart('*')), Number(y)),
            Repeats = repeats,
            Scale = rest.Length > 0 ? Number(rest[0]) : 1,
            Angle = rest.Length > 1 ? Number(rest[1]) : 0,
        };
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every computer. Infinity and NaN
    /// would parse, hence the second test.
    /// </summary>
    private static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
        ? number
        : throw new FormatException($"\"{text}\" is no number");

    /// <summary>
    /// Parsing accepts any number as an enum value, so IsDefined turns away those without a member.
    /// </summary>
    private static T Member<T>(string text) where T : struct, Enum => Enum.TryParse(text, ignoreCase: true, out T member) && Enum.IsDefined(member)
        ? member
        : throw new FormatException($"\"{text.Trim()}\" is unknown");
}
