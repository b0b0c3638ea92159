namespace Engine;

/// <summary>Finds the output folder of the content build.</summary>
public static class ContentFolder
{
    /// <summary>"content" next to the packaged program, or "out/content" of the repository during development.</summary>
    public static string Path { get; } = Find(AppContext.BaseDirectory);

    public static string File(string name) => System.IO.Path.Combine(Path, name);

    private static string Find(string start)
    {
        string packed = System.IO.Path.Combine(start, "content");

        if (Directory.Exists(packed))
            return packed;

        for (DirectoryInfo? folder = new(start); folder is not null; folder = folder.Parent)
        {
            string built = System.IO.Path.Combine(folder.FullName, "out", "content");

            if (Directory.Exists(built))
                return built;
        }

        return packed;
    }
}
