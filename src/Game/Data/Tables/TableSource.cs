using System.Reflection;

namespace Game.Data;

/// <summary>
/// Provides the text of table files: from the program, a folder or a test. A feature or world may put its rows into
/// a separate file: "Enemy.world2.tsv" is read after "Enemy.tsv" into the same table.
/// </summary>
/// <param name="read">Returns the text of a file, given its name without the extension.</param>
/// <param name="list">Returns the names of all files without their extensions.</param>
public sealed class TableSource(Func<string, string?> read, Func<IEnumerable<string>>? list = null)
{
    private const string ResourceFolder = "tables/";

    /// <summary>The tables embedded in the program.</summary>
    public static TableSource Shipped { get; } = FromResources(Assembly.GetExecutingAssembly());

    /// <summary>Tables in a folder, which can be changed while the game runs.</summary>
    public static TableSource Folder(string path) => new(
        table => Path.Combine(path, table + ".tsv") is var file && File.Exists(file) ? File.ReadAllText(file) : null,
        () => Directory.GetFiles(path, "*.tsv").Select(file => Path.GetFileNameWithoutExtension(file)));

    /// <summary>The same files, with a text replaced in one of them.</summary>
    public TableSource Replacing(string file, string text, string replacement) =>
        new(table => table == file ? read(table)?.Replace(text, replacement) : read(table), list);

    /// <summary>The text of a table's file, or null when there is none.</summary>
    public string? Read(string table) => read(table);

    /// <summary>The main file, then those that extend it, ordered by name.</summary>
    public IEnumerable<string> FilesOf(string table) =>
        (list?.Invoke() ?? []).Where(file => file.StartsWith(table + '.', StringComparison.Ordinal)).Order(StringComparer.Ordinal).Prepend(table);

    private static TableSource FromResources(Assembly game)
    {
        string[] files = [.. from name in game.GetManifestResourceNames()
                             where name.StartsWith(ResourceFolder, StringComparison.Ordinal)
                             select Path.GetFileNameWithoutExtension(name)];
        return new TableSource(ReadResource, () => files);

        string? ReadResource(string table)
        {
            using Stream? stream = game.GetManifestResourceStream($"{ResourceFolder}{table}.tsv");
            return stream == null ? null : new StreamReader(stream).ReadToEnd();
        }
    }
}
