namespace GuildStore;

/// <summary>The records that a transaction has changed. Only their paths are kept; the watchers read the records again.</summary>
internal sealed class Changes
{
    private const string EverythingMark = "*";

    public HashSet<RecordPath> Paths { get; } = [];

    public bool IsEverything { get; set; }

    public bool IsEmpty => !IsEverything && Paths.Count == 0;

    public static Changes Parse(string text)
    {
        Changes changes = new() { IsEverything = text == EverythingMark };
        changes.Paths.UnionWith(text.Split(' ').Select(RecordPath.Parse).OfType<RecordPath>());
        return changes;
    }

    public void Add(ENode node, string id) => Paths.Add(new RecordPath(node, id));

    public void Add(Changes more)
    {
        IsEverything |= more.IsEverything;
        Paths.UnionWith(more.Paths);
    }

    /// <summary>If the list is too long for a notification, the text says that everything has changed.</summary>
    public string ToText(int maxLength) => !IsEverything && string.Join(' ', Paths) is var text && text.Length <= maxLength ? text : EverythingMark;
}
