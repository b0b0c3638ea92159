using System.Globalization;

namespace Engine;

/// <summary>
/// The properties of a sound that are known without reading it. "Stray" is the range of its random pitch. The stamp
/// tells the content build whether the recipe has changed.
/// </summary>
public sealed record SoundEntry(string Name, string Kind, int Channels, int Length, bool Loops, float Stray, string Stamp)
{
    public string File(string content) => Path.Combine(content, "sounds", Name + ".sound");
}

/// <summary>The list of all sounds from the content build, one per line.</summary>
public static class SoundIndex
{
    public static IEnumerable<SoundEntry> Read(string content)
    {
        string file = Path.Combine(content, "sounds.txt");

        if (!File.Exists(file))
            return [];

        return File.ReadLines(file).Select(static line => line.Split('\t')).Where(static cells => cells.Length == 7).Select(static cells =>
            new SoundEntry(cells[0], cells[1], Number(cells[2]), Number(cells[3]), cells[4] == "loop", float.Parse(cells[5], CultureInfo.InvariantCulture), cells[6]));
    }

    public static void Write(string content, IEnumerable<SoundEntry> entries) => File.WriteAllLines(
        Path.Combine(content, "sounds.txt"),
        entries.Select(static entry => string.Create(
            CultureInfo.InvariantCulture,
            $"{entry.Name}\t{entry.Kind}\t{entry.Channels}\t{entry.Length}\t{(entry.Loops ? "loop" : "once")}\t{entry.Stray}\t{entry.Stamp}")));

    private static int Number(string cell) => int.Parse(cell, CultureInfo.InvariantCulture);
}
