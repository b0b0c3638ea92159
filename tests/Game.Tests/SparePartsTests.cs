using System.Collections.Concurrent;
using Content;
using Game.UI;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Game.Tests;

/// <summary>
/// What the game does not run lies in src/SpareParts. A type runs if a chain of mentions leads to it from the start of a
/// program: the compiler tells which type a name means, and a text may be the address of a panel.
/// </summary>
public sealed class SparePartsTests
{
    private static readonly string[] GlobalUsings =
    [
        "System", "System.Collections.Generic", "System.IO", "System.Linq", "System.Net.Http", "System.Threading", "System.Threading.Tasks",
        "Engine", "GuildProtocol", "GuildStore",
    ];

    [Fact]
    public void The_game_runs_every_type_outside_the_spare_parts()
    {
        CSharpCompilation source = Compile(Path.Combine(Workspace.Find().Root, "src"));
        ILookup<string, MemberDeclarationSyntax> types =
            (from tree in source.SyntaxTrees
             let model = source.GetSemanticModel(tree)
             from type in tree.GetRoot().DescendantNodes(static node => node is CompilationUnitSyntax or BaseNamespaceDeclarationSyntax).OfType<MemberDeclarationSyntax>()
             where type is BaseTypeDeclarationSyntax or DelegateDeclarationSyntax
             select (Name: NameOf(model.GetDeclaredSymbol(type)!), type)).ToLookup(static pair => pair.Name, static pair => pair.type);

        ILookup<string, string> words =
            (from type in types
             from word in type.SelectMany(ExtensionsOf).Concat(WordsFor(type.Key))
             select (word, type.Key)).ToLookup(static pair => pair.word, static pair => pair.Key);
        ILookup<string, string> panels = PanelManager.PanelTypes.ToLookup(static panel => panel.Name, static panel => panel.FullName!);

        ConcurrentDictionary<string, bool> running = new();
        SyntaxNode[] open = [.. source.SyntaxTrees.SelectMany(static tree => tree.GetRoot().ChildNodes().OfType<GlobalStatementSyntax>())];

        while (open.Length > 0)
        {
            open =
            [
                .. from node in open.AsParallel()
                   let model = source.GetSemanticModel(node.SyntaxTree)
                   from mention in node.DescendantNodes()
                   from name in TypesMeantBy(mention, model)
                   where types.Contains(name) && running.TryAdd(name, true)
                   from type in types[name]
                   select type,
            ];
        }

        string[] idle =
        [
            .. from type in types
               where !running.ContainsKey(type.Key)
               let file = type.First().SyntaxTree.FilePath
               orderby file
               select $"{file}: nothing in the game leads to {type.Key}; use it, delete it, or move it to SpareParts",
        ];

        Assert.True(idle.Length == 0, string.Join('\n', idle));

        IEnumerable<string> TypesMeantBy(SyntaxNode mention, SemanticModel model) => mention switch
        {
            LiteralExpressionSyntax { RawKind: (int)SyntaxKind.StringLiteralExpression } text => panels[text.Token.ValueText.Split('/')[^1]],
            // Asking the compiler takes long, so it is asked only about names that may lead to something new.
            SimpleNameSyntax name when words[name.Identifier.Text].Any(type => !running.ContainsKey(type)) => Meanings(model.GetSymbolInfo(name)),
            _ => [],
        };
    }

    private static CSharpCompilation Compile(string folder)
    {
        IEnumerable<SyntaxTree> trees =
            from file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories).AsParallel()
            let path = Path.GetRelativePath(folder, file)
            where !path.Split(Path.DirectorySeparatorChar).Any(static part => part is "bin" or "obj" or "SpareParts")
            select CSharpSyntaxTree.ParseText(File.ReadAllText(file), new CSharpParseOptions(LanguageVersion.Latest), path);
        SyntaxTree usings = CSharpSyntaxTree.ParseText(string.Concat(GlobalUsings.Select(static name => $"global using {name};")));

        // The test's own libraries include the built game, which adds what only the build generates.
        IEnumerable<MetadataReference> libraries =
            from file in ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            select MetadataReference.CreateFromFile(file);

        return CSharpCompilation.Create("Source", trees.Append(usings), libraries);
    }

    /// <summary>The words with which code may mention a type.</summary>
    private static string[] WordsFor(string type)
    {
        string name = type.Split('.')[^1].Split('`')[0];
        return name.EndsWith("Attribute", StringComparison.Ordinal) ? [name, name[..^"Attribute".Length]] : [name];
    }

    private static IEnumerable<string> ExtensionsOf(SyntaxNode type) => type.DescendantNodes().Select(static member => member switch
    {
        MethodDeclarationSyntax method
            when method.Parent is ExtensionBlockDeclarationSyntax || method.ParameterList.Parameters.FirstOrDefault()?.Modifiers.Any(SyntaxKind.ThisKeyword) == true
            => method.Identifier.Text,
        PropertyDeclarationSyntax { Parent: ExtensionBlockDeclarationSyntax } property => property.Identifier.Text,
        _ => null,
    }).OfType<string>();

    private static IEnumerable<string> Meanings(SymbolInfo name) =>
        from symbol in name.Symbol is { } meaning ? [meaning] : name.CandidateSymbols
        let type = symbol as INamedTypeSymbol ?? symbol.ContainingType
        where type != null
        select NameOf(type);

    /// <summary>The name of the outermost type, since nested types run with it.</summary>
    private static string NameOf(ISymbol type) =>
        type.ContainingType is { } outer ? NameOf(outer) : $"{type.ContainingNamespace.ToDisplayString()}.{type.MetadataName}";
}
