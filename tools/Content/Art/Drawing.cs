using System.Security.Cryptography;
using System.Text;

namespace Content.Art;

/// <summary>An SVG file, or one that wears other colours.</summary>
/// <param name="Name">File name without ending; the first half of its sprites' names.</param>
/// <param name="Group">What is loaded together: the first folder below "art".</param>
/// <param name="Kind">The folder below that; it settles the raster scale.</param>
/// <param name="File">Where a person finds it.</param>
internal sealed record Drawing(string Name, string Group, string Kind, string File, string Text)
{
    /// <summary>Pixels per unit: what the game shows large gets more.</summary>
    public float Scale => Kind switch
    {
        "figures" => 2,
        "backdrop" when Name.EndsWith("far") => 0.5f,
        "backdrop" => 0.75f,
        "pictures" => 1,
        _ => 1.5f,
    };

    /// <summary>One sprite, as large as the drawing, in place of its parts.</summary>
    public bool IsWhole => Kind is "backdrop" or "pictures";

    /// <summary>Changes with everything that its pixels depend on.</summary>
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
