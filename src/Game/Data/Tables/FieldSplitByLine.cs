namespace Game.Data;

/// <summary>The form of a list in one text: an entry a line.</summary>
public static class FieldSplitByLine
{
    public static List<string> FromString(string text) => [.. text.Split('\n')];

    public static string ToString(IEnumerable<string> entries) => string.Join('\n', entries);
}
