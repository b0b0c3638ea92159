using System.Reflection;

namespace Game.Data;

/// <summary>Where the text of a table comes from: the game itself, a folder, or a test.</summary>
public sealed class TableSource(Func<string, string?> read)
{
    /// <summary>The tables that are built into the game.</summary>
    public static TableSource Shipped { get; } = new(static table =>
    {
        using Stream? stream = Assembly.GetExecutingAssembly().GetManifestResourceStream($"tables/{table}.tsv");
        return stream == null ? null : new StreamReader(stream).ReadToEnd();
    });

    /// <summary>Tables that can be changed while the game runs.</summary>
    public static TableSource Folder(string path) => new(table =>
        Path.Combine(path, table + ".tsv") is var file && File.Exists(file) ? File.ReadAllText(file) : null);

    /// <summary>The text of a table's file, or nothing when there is none.</summary>
    public string? Read(string table) => read(table);
}
