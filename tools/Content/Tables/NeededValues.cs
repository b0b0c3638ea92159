using System.Text.RegularExpressions;
using Game.Data;

namespace Content.Tables;

/// <summary>
/// Configuration values that the code reads without a default need a row, and so do the levels that unlock features: without
/// a row, a feature opens at a level that no designer chose. The code itself says which they are.
/// </summary>
internal static partial class NeededValues
{
    public static IEnumerable<TableProblem> FindMissing(Workspace workspace, GeneralConfigTable values) =>
        from file in Directory.EnumerateFiles(Path.Combine(workspace.Root, "src"), "*.cs", SearchOption.AllDirectories)
        from Match match in Needed().Matches(File.ReadAllText(file))
        let name = match.Groups["name"].Value
        where !name.Contains("{0}") && !values.Has(name)
        select new TableProblem(values.Files[0], 0, name, null, $"{Path.GetFileName(file)} reads this value, which needs a row");

    [GeneratedRegex("""ValueConfigSearch(\s+\w+\s*=\s*new)?\s*\(\s*"(?<name>[^"]+)"\s*\)|"(?<name>\[\w+\]Level_Unlock)["]""")]
    private static partial Regex Needed();
}
