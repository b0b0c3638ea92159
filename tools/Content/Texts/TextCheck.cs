using System.Text.RegularExpressions;

namespace Content.Texts;

/// <summary>Compares the text files with the code: finds missing texts and unused ones.</summary>
internal static partial class TextCheck
{
    public static void Run(Workspace workspace, string[] arguments)
    {
        TextFiles.Check(workspace);
        Dictionary<string, Text> texts = TextFiles.ReadFirst(workspace);
        HashSet<string> literals = [];
        HashSet<string> constants = [];
        List<Problem> missing = [];

        foreach (string file in Directory.EnumerateFiles(Path.Combine(workspace.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories))
        {
            int number = 0;

            foreach (string line in File.ReadLines(file))
            {
                number++;
                literals.UnionWith(Literals().Matches(line).Select(found => found.Groups[1].Value));
                constants.UnionWith(Constants().Matches(line).Select(found => found.Value));
                missing.AddRange(
                    from asked in Asked().Matches(line)
                    let key = asked.Groups[1].Value
                    where !key.Contains('{') && !key.EndsWith('/') && !texts.ContainsKey(key)
                    select new Problem(file, number, asked.Index + 1, $"there is no text \"{key}\""));
            }
        }

        // "Buff_Name/{0}" or $"Buff_Name/{buff}" stands for all keys with this beginning.
        string[] beginnings = [.. from literal in literals let end = literal.IndexOf('{') select end < 0 ? literal : literal[..end]];
        string[] unused = [.. from key in texts.Keys
                              where !literals.Contains(key) && !constants.Contains(ConstantOf(key))
                                  && !Array.Exists(beginnings, start => start.Length > key.IndexOf('/') && key.StartsWith(start))
                              select key];

        Console.WriteLine($"{texts.Count} texts, {unused.Length} of them not asked for yet:");
        foreach (var category in unused.GroupBy(key => key[..key.IndexOf('/')]))
            Console.WriteLine($"  {category.Key}: {string.Join(", ", category.Select(key => key[(category.Key.Length + 1)..]))}");

        if (missing.Count > 0)
            throw new BrokenContentException(missing);
    }

    private static string ConstantOf(string key)
    {
        int slash = key.IndexOf('/');
        return $"{NoName().Replace(key[..slash], "_")}Key._{NoName().Replace(key[(slash + 1)..], "_")}";
    }

    [GeneratedRegex("\"([A-Z][\\w ]*/[^\"]*)\"")]
    private static partial Regex Literals();

    [GeneratedRegex(@"\w+Key\._\w+")]
    private static partial Regex Constants();

    /// <summary>Places in the code where a literal is always the key of a text.</summary>
    [GeneratedRegex("(?:GetLocalize\\(|\\b(?:Key|Title|Hint) = )\"([A-Z][\\w ]*/[^\"]*)\"")]
    private static partial Regex Asked();

    [GeneratedRegex(@"\W")]
    private static partial Regex NoName();
}
