namespace Content.Sound;

/// <summary>A line of a recipe with the lines that are indented below it.</summary>
internal sealed class RecipeLine(string file, int number, int indent, string text)
{
    private static readonly char[] Space = [' ', '\t'];

    private readonly List<string> words = [.. text.Split(Space, StringSplitOptions.RemoveEmptyEntries)];

    public string Text => text;

    public string Word => words[0];

    /// <summary>The line and all lines below it, to detect changes.</summary>
    public string Whole => string.Concat(Below.Select(static line => line.Whole).Prepend(text + "\n"));

    public List<RecipeLine> Below { get; } = [];

    public int Count => words.Count;

    public string this[int word] => word < words.Count ? words[word] : throw Error($"'{Word}' needs {word} more word{(word > 1 ? "s" : "")}");

    public static List<RecipeLine> Read(string file, string content)
    {
        List<RecipeLine> top = [];
        Stack<RecipeLine> open = [];
        string[] lines = content.Split('\n');

        for (int i = 0; i < lines.Length; i++)
        {
            string line = WithoutComment(lines[i]).TrimEnd();
            string text = line.TrimStart();

            if (text.Length == 0)
                continue;

            RecipeLine next = new(file, i + 1, line.Length - text.Length, text);

            while (open.Count > 0 && open.Peek().Indent >= next.Indent)
                open.Pop();

            (open.Count > 0 ? open.Peek().Below : top).Add(next);
            open.Push(next);
        }

        return top;
    }

    private int Indent => indent;

    /// <summary>A comment starts with "#" behind a space, as C#4 is a note.</summary>
    private static string WithoutComment(string line)
    {
        int at = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
        return at < 0 ? line : line[..at];
    }

    public float Number(int word, float? instead = null) =>
        word >= words.Count && instead is { } value ? value : Numbers.Parse(this[word]) ?? throw Error($"'{this[word]}' is no number");

    public Curve Curve(int word, string? instead = null) =>
        Sound.Curve.Parse(word >= words.Count && instead != null ? instead : this[word]) ?? throw Error($"'{this[word]}' is no value");

    /// <summary>Removes "at 0.1" from the line and returns 0.1.</summary>
    public float Take(string name, float instead)
    {
        int at = words.IndexOf(name, 1);

        if (at < 0)
            return instead;

        float value = Number(at + 1);
        words.RemoveRange(at, 2);
        return value;
    }

    /// <summary>Removes the line "ring 2" from those below and returns 2.</summary>
    public float TakeBelow(string name, float instead)
    {
        int at = Below.FindIndex(line => line.Word == name);

        if (at < 0)
            return instead;

        float value = Below[at].Number(1);
        Below.RemoveAt(at);
        return value;
    }

    /// <summary>Removes a volume such as "-6dB" from the line and returns it as a factor.</summary>
    public float TakeGain()
    {
        int at = words.FindIndex(1, static word => word.EndsWith("dB", StringComparison.Ordinal));

        if (at < 0)
            return 1;

        float decibels = Numbers.Parse(words[at][..^2]) ?? throw Error($"'{words[at]}' is no loudness");
        words.RemoveAt(at);
        return Numbers.Gain(decibels);
    }

    public void EndsAfter(int count)
    {
        if (words.Count > count)
            throw Error($"'{words[count]}' is too much");
    }

    public BrokenContentException Error(string message) => new([Problem(message)]);

    public Problem Problem(string message) => new(file, number, indent + 1, message);
}
