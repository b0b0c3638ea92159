/*
 * Collects the keys from all additional files ending in ".en" and writes them into one source
 * file. KeysOf picks the keys out of a file's lines; Write sorts them into one nested class per
 * category, the part before the first slash.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace TextKeys;

/// <summary>Writes <c>LocalizeKey</c>, one constant for each line of the English text files.</summary>
[Generator]
public sealed class TextKeyGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var keys = context.AdditionalTextsProvider
            .Where(file => file.Path.EndsWith(".en", StringComparison.Ordinal))
            .SelectMany((file, cancelled) => KeysOf(file.GetText(cancelled)?.ToString() ?? ""))
            .Collect();

        context.RegisterSourceOutput(keys, (output, all) => output.AddSource("LocalizeKey.g.cs", Write(all)));
    }

    /// <summary>
    /// A key ends at the first tab and needs a slash before it, though not as its first letter:
    /// "Common/Play", a tab and a text give "Common/Play". Empty lines and those starting with #
    /// give nothing.
    /// </summary>
    private static IEnumerable<string> KeysOf(string text) =>
        from line in text.Split('\n')
        let end = line.IndexOf('\t')
        where end > 0 && line[0] != '#' && line.IndexOf('/') is var slash && slash > 0 && slash < end
        select line.Substring(0, end);

    private static string Write(IEnumerable<string> keys)
    {
        var source = new StringBuilder("namespace Game.Core;\n\n/// <summary>The keys of all texts.</summary>\npublic static class LocalizeKey\n{\n");

        foreach (var category in keys.Distinct().GroupBy(key => key.Substring(0, key.IndexOf('/'))))
        {
            source.Append($"    public static class {Name(category.Key)}Key\n    {{\n");

            // Keys that differ only in signs, such as "a.b" and "a-b", share the name _a_b. The
            // first one wins, as two constants of one name would not compile.
            foreach (var term in category.GroupBy(key => Name(key.Substring(category.Key.Length + 1))))
                source.Append($"        public const string _{term.Key} = {SymbolDisplay.FormatLiteral(term.First(), quote: true)};\n");

            source.Append("    }\n\n");
        }

        return source.Append("}\n").ToString();
    }

    private static string Name(string text) =>
        new([.. text.Select(letter => char.IsLetterOrDigit(letter) ? letter : '_')]);
}
