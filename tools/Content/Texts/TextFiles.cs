using System.Text.RegularExpressions;

namespace Content.Texts;

/// <summary>One line of a text file.</summary>
internal sealed record Text(string File, int Line, string Key, string Value)
{
    public Problem Problem(string message) => new(File, Line, 1, message);
}

/// <summary>Reads the text files of all languages and checks that they match.</summary>
internal static partial class TextFiles
{
    private const string First = ".en";

    /// <summary>The texts of the language that the others are translated from.</summary>
    public static Dictionary<string, Text> ReadFirst(Workspace workspace) =>
        FirstOf(Read(workspace));

    /// <summary>Each language must have each key once, with the same placeholders and formatting marks.</summary>
    public static void Check(Workspace workspace)
    {
        List<Problem> problems = [];
        Text[] texts = [.. Read(workspace)];
        Dictionary<string, Text> first = FirstOf(texts);

        foreach (var language in texts.GroupBy(text => Path.GetExtension(text.File)))
        {
            Dictionary<string, Text> known = [];

            foreach (Text text in language)
            {
                if (!known.TryAdd(text.Key, text))
                    problems.Add(text.Problem($"\"{text.Key}\" exists twice"));
                else if (!first.TryGetValue(text.Key, out Text? original))
                    problems.Add(text.Problem($"\"{text.Key}\" is missing in {First}"));
                else if (MarksOf(text.Value) != MarksOf(original.Value))
                    problems.Add(text.Problem($"\"{text.Key}\" has other placeholders or formatting marks than in {First}"));
            }

            problems.AddRange(first.Values.Where(text => !known.ContainsKey(text.Key))
                .Select(text => text.Problem($"\"{text.Key}\" is missing in {language.Key}")));
        }

        if (problems.Count > 0)
            throw new BrokenContentException(problems);
    }

    private static Dictionary<string, Text> FirstOf(IEnumerable<Text> texts) =>
        texts.Where(text => text.File.EndsWith(First)).DistinctBy(text => text.Key).ToDictionary(text => text.Key);

    private static IEnumerable<Text> Read(Workspace workspace) =>
        from file in Directory.GetFiles(Path.Combine(workspace.Source, "texts")).Order()
        from line in File.ReadLines(file).Select((line, index) => (Text: line, Number: index + 1))
        let tab = line.Text.IndexOf('\t')
        where tab > 0 && line.Text[0] != '#'
        select new Text(file, line.Number, line.Text[..tab], line.Text[(tab + 1)..]);

    private static string MarksOf(string text) =>
        string.Concat(Marks().Matches(text).Select(mark => mark.Value).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\d+|</?\w+[^>]*>")]
    private static partial Regex Marks();
}
