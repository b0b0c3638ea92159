using System.Text.RegularExpressions;
using Game.Data;

namespace Game.Guilds;

/// <summary>The filter for a guild's name and description. Only whole words count, so that no harmless longer word is refused.</summary>
public sealed partial class GuildBadWordTable : DataTable<string, GuildBadWordEntity>
{
    /// <summary>Whether the text has a listed word, a web address, or a long run of capitals or punctuation.</summary>
    public bool Catches(string text) => WebAddress().IsMatch(text) || Shouting().IsMatch(text) || Words().Matches(text).Any(word => Has(word.Value.ToLowerInvariant()));

    protected internal override void Check(TableCheck check)
    {
        foreach (GuildBadWordEntity row in Rows)
            check.Require(row, row.Word.All(char.IsLower), "it would never match: only single words in small letters do");
    }

    [GeneratedRegex(@"\p{L}+")]
    private static partial Regex Words();

    /// <summary>An ending that is also a word counts only before a slash or at the end, because players forget the space after a full stop.</summary>
    [GeneratedRegex(@"://|\bwww\.|[\p{L}\d]\.((com|org|biz|io|ly|xyz|de|ch|eu|uk|ru)\b|(net|info|gg|me|tv|app|at)(/|$))", RegexOptions.IgnoreCase)]
    private static partial Regex WebAddress();

    [GeneratedRegex(@"\p{Lu}{8,}|[\p{P}\p{S}]{5,}")]
    private static partial Regex Shouting();
}
