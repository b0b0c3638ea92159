using Engine;

namespace Content.Art;

/// <summary>
/// Passes on the list of names under which one picture is known a second time, so that a statistic, a card and a shop
/// can ask in their own words and share the pixels.
/// </summary>
internal static class SecondNames
{
    public static void Build(string folder, string output)
    {
        string target = Path.Combine(output, SpriteIndex.SECOND_NAMES);
        File.Delete(target);

        // A feature may keep its names in a file of its own, such as "names.shop.txt".
        string[] sources = [.. Directory.GetFiles(folder, "names*.txt").Order(StringComparer.Ordinal)];
        if (sources.Length == 0)
            return;

        SpriteIndex index = SpriteIndex.Read(output);
        var problems = new List<Problem>();
        var lines = new List<string>();

        foreach ((string source, int number, string line) in sources.SelectMany(LinesOf))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

            if (words.Length == 0 || words[0][0] == '#')
                continue;

            if (words.Length != 2)
                problems.Add(new(source, number, 1, $"\"{line.Trim()}\" should be a name and the sprite it stands for"));
            else if (index.Find(words[1]) is null)
                problems.Add(new(source, number, 1, $"there is no sprite \"{words[1]}\""));
            else if (!index.TryAddName(words[0], words[1]))
                problems.Add(new(source, number, 1, $"\"{words[0]}\" is taken"));
            else
                lines.Add($"{words[0]} {words[1]}");
        }

        if (problems.Count > 0)
            throw new BrokenContentException(problems);

        File.WriteAllLines(target, lines);
    }

    private static IEnumerable<(string File, int Number, string Line)> LinesOf(string file) =>
        File.ReadLines(file).Select((line, index) => (file, index + 1, line));
}
