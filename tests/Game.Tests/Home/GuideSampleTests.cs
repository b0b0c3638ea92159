/*
 * Takes the first C# block out of the UI guide, compiles it in memory and shows the panel it
 * declares in the windows of the screen tour. The guide's example therefore has to build against
 * the present game and pass ScreenCheck.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Content;
using Game.UI;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Play;

namespace Game.Tests.Home;

/// <summary>The sample screen of the guide, copied to the letter.</summary>
public sealed partial class GuideSampleTests
{
    [Fact]
    public async Task The_sample_screen_passes_the_check_of_all_screens()
    {
        string guide = File.ReadAllText(Path.Combine(Workspace.Find().Root, "src", "Game", "UI", "README.md"));
        // Single makes the test fail unless the sample declares exactly one public type.
        Type sample = Compile(Sample().Match(guide).Groups[1].Value).GetExportedTypes().Single();

        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        ScreenCheck check = new(game.Host) { Windows = ScreenTourTests.Windows };
        Task visit = new RareScreens(check).Show([() => PanelManager.Create(sample).Show()], settleSeconds: 1);
        Assert.True(game.Host.RunUntil(() => visit.IsCompleted, atMost: 60));
        await visit;
        Assert.True(check.Problems == "", check.Problems);
    }

    private static Assembly Compile(string code)
    {
        string[] usings = ["System", "System.Linq", "System.Numerics", "Engine", "Game.Core", "Game.Data", "Game.Meta", "Game.UI"];
        // The runtime lists here the assemblies the test process was started with, so the sample
        // is compiled against the same build of the game.
        string[] libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        using MemoryStream built = new();

        // Warnings are let through; an error fails the test before the bytes are loaded.
        Assert.Empty(CSharpCompilation.Create("Sample",
            [CSharpSyntaxTree.ParseText(string.Concat(usings.Select(static name => $"using {name};\n")) + code)],
            libraries.Select(static file => MetadataReference.CreateFromFile(file)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary)).Emit(built).Diagnostics.Where(static problem => problem.Severity == DiagnosticSeverity.Error));
        return Assembly.Load(built.ToArray());
    }

    /// <summary>
    /// Singleline lets the dot cross line ends, and the lazy group stops at the first closing
    /// fence.
    /// </summary>
    [GeneratedRegex("```csharp\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Sample();
}
