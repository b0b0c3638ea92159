using System.Security.Cryptography;
using System.Text;

namespace Content.Art;

/// <summary>An SVG file, or a recoloured copy of one.</summary>
/// <param name="Name">File name without ending; the first half of its sprites' names.</param>
/// <param name="Group">The first folder below "art". A group is loaded as a whole.</param>
/// <param name="Kind">The folder below the group, which determines the resolution.</param>
/// <param name="File">The path of the source file, for errors.</param>
internal sealed record Drawing(string Name, string Group, string Kind, string File, string Text)
{
    /// <summary>Pixels per unit. Kinds that are shown large have a higher resolution.</summary>
    public float Scale => Kind switch
    {
        "figures" => 2,
        "backdrop" when Name.EndsWith("far") => 0.5f,
        "backdrop" => 0.75f,
        "pictures" => 1,
        _ => 1.5f,
    };

    /// <summary>Whether the whole drawing is one sprite.</summary>
    public bool IsWhole => Kind is "backdrop" or "pictures";

    /// <summary>A hash of everything that the pixels depend on.</summary>
    public string KeyFor(string tool) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{tool} {Name} {Group} {Kind} {Text}")))[..24];

    public static IReadOnlyList<Drawing> ReadAll(string art) =>
    [
        .. Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(file => Read(art, file)),
    ];

    private static Drawing Read(string art, string file)
    {
        string[] folders = Path.GetRelativePath(art, file).Split(Path.DirectorySeparatorChar);

        if (folders.Length != 3)
            throw new BrokenContentException([new(file, 1, 1, "a drawing lies in art/GROUP/KIND, such as art/battle/figures")]);

        return new Drawing(Path.GetFileNameWithoutExtension(file), folders[0], folders[1], file, System.IO.File.ReadAllText(file));
    }
}
