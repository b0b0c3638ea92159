using Game.Core;

namespace Content.Code;

/// <summary>
/// Finds misspelt names of texts, sounds, sprites and templates in code, also on paths that no test takes. A literal counts
/// as such a name when it begins like existing ones, for example with "Notice/" or "VFX_".
/// </summary>
internal static class NamedContent
{
    private const string EffectPrefix = "VFX_";

    public static IEnumerable<Problem> FindUnknown(IEnumerable<SourceLiteral> literals, Templates templates)
    {
        HashSet<string> names =
        [
            .. Languages.TextsOf(Languages.English).Keys, .. Sounds.Names, .. templates.Addresses,
            .. Sprites.Index.All.Select(sprite => sprite.Name),
        ];
        HashSet<string> prefixes = [.. names.Select(PrefixOf).OfType<string>()];

        // Code may hold the beginning of a name and append the rest.
        return from literal in literals
               let text = literal.Text
               where !literal.IsPattern && PrefixOf(text) is { } prefix && prefixes.Contains(prefix)
               where !names.Contains(text) && !Sprites.Has(text)
               where !names.Any(name => name.StartsWith(text, StringComparison.Ordinal) && IsBoundary(name, text.Length))
               select new Problem(literal.File, literal.Line, 1, $"there is no text, sound, sprite or template \"{text}\"");
    }

    private static string? PrefixOf(string name) =>
        name.StartsWith(EffectPrefix, StringComparison.Ordinal) ? EffectPrefix : name.IndexOf('/') is > 0 and var slash ? name[..slash] : null;

    private static bool IsBoundary(string name, int index) => !char.IsLetterOrDigit(name[index - 1]) || name[index] is '.' or '/';
}
