/*
 * Searches the C# sources for text that looks like a sprite name and checks that such a sprite
 * exists. The first part of a name decides whether it is meant: only text that begins like a known
 * drawing is checked, so other paths in the code are ignored.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

public sealed partial class SpriteNameTests
{
    [Fact]
    public void Every_sprite_that_the_code_names_was_drawn()
    {
        HashSet<string> drawings = [.. Sprites.Index.All.Select(sprite => sprite.Name.Split('/')[0])];

        // A name such as "guns/icon." is the beginning of many.
        var missing =
            from file in Directory.GetFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
            from name in Name().Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value)
            where drawings.Contains(name.Split('/')[0]) && !name.EndsWith('.') && !Sprites.Has(name)
            select $"{Path.GetFileName(file)}: {name}";

        Assert.Empty(missing);
    }

    /// <summary>
    /// The compiler fills in the path of this source file. The first step up removes the file name
    /// and the other three lead to the root, so the sources must still lie there when the test
    /// runs.
    /// </summary>
    private static string SourceFolder([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "..", "..", "..", "..", "src"));

    /// <summary>
    /// Matches a quoted literal with exactly one slash and a lower-case first part. Names with a
    /// second slash or an inserted value are not seen.
    /// </summary>
    [GeneratedRegex("\"([a-z0-9-]+/[\\w.-]+)\"")]
    private static partial Regex Name();
}
