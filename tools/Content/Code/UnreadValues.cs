using System.Text.RegularExpressions;
using Game.Data;

namespace Content.Code;

/// <summary>
/// Finds configuration rows that no code names. A misspelt row or key would otherwise go unnoticed, since the code then
/// uses its default.
/// </summary>
internal static class UnreadValues
{
    /// <summary>A pattern with fewer letters than this would match nearly any row.</summary>
    private const int ShortestPattern = 4;

    public static void Check(TableCheck check, IReadOnlyList<SourceLiteral> literals, Templates templates)
    {
        const string anyOwner = "[{0}]";

        // "[{0}]Gap" reads the value "Gap" of each template, however short its name is.
        HashSet<string> exact =
        [
            .. literals.Select(literal => literal.Text),
            .. literals.Where(literal => literal.Text.StartsWith(anyOwner, StringComparison.Ordinal)).Select(literal => literal.Text[anyOwner.Length..]),
        ];
        HashSet<string> owners = [.. templates.Addresses.Select(address => address[(address.LastIndexOf('/') + 1)..]), .. exact];
        Regex[] patterns =
        [
            .. from literal in literals.Where(literal => literal.IsPattern).DistinctBy(literal => literal.Text)
               let pieces = literal.FixedPieces()
               where pieces.Sum(piece => piece.Count(char.IsLetter)) >= ShortestPattern
               select new Regex($"^{string.Join(".*", pieces.Select(Regex.Escape))}$"),
        ];

        foreach (ConfigRow row in check.Tables.GeneralConfig.AllRows.Where(row => !exact.Contains(row.ConfigName)))
        {
            // "[Enemy4]Rush_Speed" is the value "Rush_Speed" of the template "Enemy4".
            (string? owner, string value) = row.ConfigName.Split('[', ']') is ["", var id, var rest] ? (id, rest) : (null, row.ConfigName);

            if (!exact.Contains(value) && !patterns.Any(pattern => pattern.IsMatch(row.ConfigName) || pattern.IsMatch(value)))
                check.Report(row, nameof(row.ConfigName), "no code reads this value; is the name misspelt here or in the code?");
            else if (owner != null && !owners.Contains(owner) && !check.Tables.Equipment.Has(owner) && !exact.Any(text => text.StartsWith($"[{owner}]", StringComparison.Ordinal)))
                check.Report(row, nameof(row.ConfigName), $"there is no template or item {owner}");
        }
    }
}
