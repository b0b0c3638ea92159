using System.Text.Json.Nodes;
using System.Xml.Linq;

namespace Package;

/// <summary>A NuGet package, or the .NET runtime, that players get with the program.</summary>
internal sealed class SharedPackage
{
    private const string Runtime = "runtimepack";

    private readonly string folder;
    private readonly Dictionary<string, string> facts = [];

    private SharedPackage(string id, bool hasLibraries, string[] stores)
    {
        string[] parts = id.Split('/');
        (Name, Version, HasLibraries) = (parts[0].Replace($"{Runtime}.", ""), parts[1], hasLibraries);
        string place = Path.Combine(Name.ToLowerInvariant(), Version);
        folder = stores.Select(store => Path.Combine(store, place)).FirstOrDefault(Directory.Exists)
            ?? throw new DirectoryNotFoundException($"The package {id} is not where the build has found it.");

        foreach (XElement fact in XDocument.Load(Directory.GetFiles(folder, "*.nuspec")[0]).Root!.Elements().First().Elements())
            facts[fact.Name.LocalName] = fact.Value.Trim();
    }

    public string Name { get; }

    public string Version { get; }

    /// <summary>Whether it brings libraries for one system, which others than its authors may have written.</summary>
    public bool HasLibraries { get; }

    /// <summary>The short name of a common licence, such as MIT.</summary>
    public string Licence => facts.GetValueOrDefault("license", "");

    public string Copyright => facts.GetValueOrDefault("copyright") ?? $"Copyright (c) {facts["authors"]}";

    /// <summary>Finds what the build has put beside the program.</summary>
    /// <param name="program">The program's folder.</param>
    /// <param name="project">The folder of its project.</param>
    public static IEnumerable<SharedPackage> Find(string program, string project)
    {
        string[] stores = [.. Read(Path.Combine(project, "obj", "project.assets.json"))["packageFolders"]!.AsObject().Select(static store => store.Key)];

        return
            from file in Directory.GetFiles(program, "*.deps.json")
            let contents = Read(file)
            let parts = contents["targets"]![(string)contents["runtimeTarget"]!["name"]!]!
            from library in contents["libraries"]!.AsObject()
            where (string?)library.Value!["type"] is "package" or Runtime
            group parts[library.Key]?["native"] != null by library.Key into package
            select new SharedPackage(package.Key, package.First(), stores);
    }

    /// <summary>The files of the package with such a name.</summary>
    public IEnumerable<string> Find(string part) =>
        Directory.GetFiles(folder).Where(file => Path.GetFileName(file).Contains(part, StringComparison.OrdinalIgnoreCase));

    private static JsonNode Read(string file) => JsonNode.Parse(File.ReadAllText(file))!;
}
