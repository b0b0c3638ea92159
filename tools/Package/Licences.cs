namespace Package;

/// <summary>Collects the licence texts of all that others have made: packages, the runtime and fonts.</summary>
/// <param name="root">The repository.</param>
/// <param name="target">The folder for players.</param>
internal sealed class Licences(string root, string target)
{
    private readonly List<string> missing = [];

    /// <summary>Returns the files that the repository must add, as a package or font brings no text of its own.</summary>
    public IReadOnlyList<string> Collect(IEnumerable<SharedPackage> packages)
    {
        Directory.CreateDirectory(target);

        foreach (SharedPackage package in packages)
            Add(package.Name, TextsOf(package), Known(package.Name));

        string fonts = Path.Combine(root, "content", "fonts");

        foreach (string font in Directory.GetFiles(fonts, "*.ttf").Select(static file => Path.GetFileNameWithoutExtension(file).Split('-')[0]).Distinct())
        {
            string file = Path.Combine(fonts, $"{font}-LICENSE.txt");
            Add(font, Read(file), file);
        }

        return missing;
    }

    private void Add(string name, string[] texts, string source)
    {
        if (texts.Length == 0)
            missing.Add(source);

        File.WriteAllText(Path.Combine(target, $"{name}.txt"), string.Join("\n\n", texts.Select(static text => text.ReplaceLineEndings("\n").Trim('\n'))) + "\n");
    }

    private string[] TextsOf(SharedPackage package)
    {
        string[] licences = [.. package.Find("licen").SelectMany(Read)];
        string[] notices = [.. package.Find("notice").SelectMany(Read)];
        string[] added = Read(Known(package.Name));

        // Many packages only name a common licence.
        if (licences.Length == 0)
            licences = [.. Read(Known(package.Licence)).Select(text => $"{package.Copyright}\n\n{text}")];

        // A licence of the package does not speak for the libraries that it brings from others.
        bool isWhole = added.Length > 0 || (licences.Length > 0 && (!package.HasLibraries || notices.Length > 0));
        return isWhole ? [$"{package.Name} {package.Version}", .. licences, .. added, .. notices] : [];
    }

    /// <summary>The text of a common licence, or what a package lacks.</summary>
    private string Known(string name) => Path.Combine(root, "tools", "Package", "Licences", $"{name}.txt");

    private static string[] Read(string file) => File.Exists(file) ? [File.ReadAllText(file)] : [];
}
