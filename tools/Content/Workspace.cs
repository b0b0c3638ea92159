namespace Content;

/// <summary>The folders of the sources, of the results, and of the cache, which can be deleted at any time.</summary>
internal sealed record Workspace(string Root)
{
    public string Source => Path.Combine(Root, "content");
    public string Output => Path.Combine(Root, "out", "content");
    public string Cache => Path.Combine(Root, "out", "cache");

    /// <summary>This tool's source code. When it changes, its results are built again.</summary>
    public string Tool => Path.Combine(Root, "tools", "Content");

    /// <summary>The repository that this tool was built in.</summary>
    public static Workspace Find()
    {
        DirectoryInfo? folder = new(AppContext.BaseDirectory);

        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Gatebreakers.slnx")))
            folder = folder.Parent;

        return new Workspace(folder?.FullName ?? throw new DirectoryNotFoundException("The tool runs inside the repository only."));
    }
}
