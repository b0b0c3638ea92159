using System.Text.RegularExpressions;
using Game.Data;

namespace Content.Tables;

/// <summary>Configuration values that the code reads without a default need a row. The code itself says which they are.</summary>
internal static partial class NeededValues
{
    public static IEnumerable<TableProblem> FindMissing(Workspace workspace, GeneralConfigTable values) =>
        from file in Directory.EnumerateFiles(Path.Combine(workspace.Root, "src"), "*.cs", SearchOption.AllDirectories)
        from Match match in WithoutDefault().Matches(File.ReadAllText(file))
        let name = match.Groups["name"].Value
        where !name.Contains("{0}") && !values.Has(name)
        select new TableProblem(values.Files[0], 0, name, null, $"{Path.GetFileName(file)} reads this value and has no default for it");

    [GeneratedRegex("""ValueConfigSearch(\s+\w+\s*=\s*new)?\s*\(\s*"(?<name>[^"]+)"\s*\)""")]
    private static partial Regex WithoutDefault();
}
