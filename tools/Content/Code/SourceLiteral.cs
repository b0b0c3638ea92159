using System.Text.RegularExpressions;

namespace Content.Code;

/// <summary>A string literal in the game's source code. Comments are skipped.</summary>
internal sealed partial record SourceLiteral(string File, int Line, string Text)
{
    /// <summary>Whether it has placeholders, as "[{0}]Speed" and interpolated strings do.</summary>
    public bool IsPattern => Text.Contains('{');

    public static List<SourceLiteral> ReadAll(Workspace workspace) =>
    [
        .. from file in Directory.EnumerateFiles(Path.Combine(workspace.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories)
           from line in System.IO.File.ReadLines(file).Index()
           from Match found in LiteralOrComment().Matches(line.Item)
           where found.Groups["text"].Success
           select new SourceLiteral(file, line.Index + 1, found.Groups["text"].Value),
    ];

    /// <summary>The pieces between the placeholders.</summary>
    public string[] FixedPieces() => Placeholder().Split(Text);

    [GeneratedRegex("""//.*|'\\?.'|"(?<text>(?:[^"\\]|\\.)*)["]""")]
    private static partial Regex LiteralOrComment();

    [GeneratedRegex(@"\{+[^{}]*\}+")]
    private static partial Regex Placeholder();
}
