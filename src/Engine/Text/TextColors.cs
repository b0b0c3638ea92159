namespace Engine;

/// <summary>Parses colour tags in texts, such as <c>&lt;color=green&gt;</c> and <c>&lt;color=#7BDC5A&gt;</c>.</summary>
internal static class TextColors
{
    private const string Open = "<color=";
    private const string Close = "</color>";

    private static readonly Dictionary<string, Color> Named = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = TextStyle.Ink,
        ["grey"] = Color.Hex("A9B4C4"),
        ["gray"] = Color.Hex("A9B4C4"),
        ["red"] = Color.Hex("FF5D5D"),
        ["orange"] = Color.Hex("FF8A3D"),
        ["yellow"] = Color.Hex("FFD23E"),
        ["green"] = Color.Hex("8DF06A"),
        ["cyan"] = Color.Hex("3DE7FF"),
        ["blue"] = Color.Hex("5BB4FF"),
        ["purple"] = Color.Hex("B766F4"),
        ["pink"] = Color.Hex("FF8FB8"),
    };

    private static readonly Dictionary<string, Color>.AlternateLookup<ReadOnlySpan<char>> Lookup =
        Named.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>Reads a tag at the start of a text.</summary>
    /// <param name="rest">The remaining text.</param>
    /// <param name="length">The length of the tag.</param>
    /// <param name="color">The new colour, or null for a closing tag.</param>
    public static bool TryRead(ReadOnlySpan<char> rest, out int length, out Color? color)
    {
        (length, color) = (0, null);

        if (rest.StartsWith(Close, StringComparison.OrdinalIgnoreCase))
        {
            length = Close.Length;
            return true;
        }

        int end = rest.StartsWith(Open, StringComparison.OrdinalIgnoreCase) ? rest.IndexOf('>') : -1;

        if (end < 0)
            return false;

        ReadOnlySpan<char> name = rest[Open.Length..end].Trim('"');
        length = end + 1;

        if (!Lookup.TryGetValue(name, out Color found) && !Color.TryHex(name, out found))
        {
            Logger.Missing($"A text names the unknown colour \"{name}\".");
            found = Color.White;
        }

        color = found;
        return true;
    }
}
