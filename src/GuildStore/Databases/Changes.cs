namespace GuildStore;

/// <summary>The records that a transaction has changed. Only their paths are kept; the watchers read the records again.</summary>
internal sealed class Changes
{
    private const string EverythingMark = "*";

    public HashSet<RecordPath> Paths { get; } = [];

    public bool IsEverything { get; set; }

    public bool IsEmpty => !IsEverything && Paths.Count == 0;

    public static Changes Parse(string text) => text == EverythingMark
        ? new Changes { IsEverything = true }
        : new Changes().With(text.Split(' ').Select(RecordPath.Parse).OfType<RecordPath>());

    public void Add(ENode node, string id) => Paths.Add(new RecordPath(node, id));

    /// <summary>If the list is too long for a notification, the text says that everything has changed.</summary>
    public string ToText(int maxLength) => !IsEverything && string.Join(' ', Paths) is var text && text.Length <= maxLength ? text : EverythingMark;

    private Changes With(IEnumerable<RecordPath> paths)
    {
        Paths.UnionWith(paths);
        return this;
    }
}
