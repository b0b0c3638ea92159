using System.Text.RegularExpressions;
using Content;

namespace Game.Tests;

/// <summary>
/// A clock as a float moves in visible steps after some days. Pictures use the time within a period, or the time since a moment:
/// "RealTime.Now.Within(3)", "(float)(RealTime.Now - start)".
/// </summary>
public sealed partial class ClockCastTests
{
    [Fact]
    public void No_code_casts_a_clock_to_a_float()
    {
        string root = Workspace.Find().Root;
        IEnumerable<string> casts =
            from folder in (string[])["src", "tools"]
            from file in Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
            from cast in Cast().Matches(File.ReadAllText(file))
            select $"{Path.GetRelativePath(root, file)}: {cast.Value}";

        Assert.Empty(casts);
    }

    /// <summary>A difference of two times is short, and the sine of a time is exact, so both may become a float.</summary>
    [GeneratedRegex(@"\(float\)\(*([^-(),;]+ [+*/%] )?(Clock|GameTime|RealTime)\.Now\b(?! -)")]
    private static partial Regex Cast();
}
