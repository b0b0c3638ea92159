namespace Game.Data;

/// <summary>A list in a single text, with one entry per line.</summary>
public static class FieldSplitByLine
{
    public static List<string> FromString(string text) => [.. text.Split('\n')];

    public static string ToString(IEnumerable<string> entries) => string.Join('\n', entries);
}
